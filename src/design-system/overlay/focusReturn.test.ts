import { AccessibilityInfo, type View } from 'react-native';
import { createTouchable } from '../TouchTarget';
import { rememberOpener, setReachable } from './focusReturn';
import { lastTap } from './lastTap';

jest.useFakeTimers();
const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(() => {});
beforeEach(() => focus.mockClear());

/** The few members of an element that phones have and the code uses. */
class FakeElement {
  isGone = false;
  constructor(
    readonly name: string,
    readonly parentElement?: FakeElement,
  ) {}
  get isConnected(): boolean {
    return !this.isGone && (this.parentElement?.isConnected ?? true);
  }
  contains(other?: FakeElement): boolean {
    return other === this || (!!other?.parentElement && this.contains(other.parentElement));
  }
}
const reach = (layer: FakeElement) => setReachable(layer as unknown as View);
const press = (element?: FakeElement) => {
  lastTap.pressed = element as unknown as Element;
};
const pressableIn = (parent: FakeElement, name: string) => {
  const pressable = new FakeElement(name, parent);
  const layer = new FakeElement('layer', pressable);
  createTouchable(() => {}).targetRef(new FakeElement('target', layer) as unknown as View);
  return pressable;
};
const focused = () => {
  jest.runAllTimers();
  return focus.mock.calls.map(([element]) => (element as unknown as FakeElement).name);
};

function createScreen() {
  const screens = new FakeElement('screens');
  const list = new FakeElement('list', screens);
  const [neighbour, opener] = [pressableIn(list, 'neighbour'), pressableIn(list, 'opener')];
  reach(screens);
  return { screens, neighbour, opener };
}

test('a closed window leads the screen reader back to what has opened it, or to what stands beside that', () => {
  const { opener } = createScreen();
  press(opener);
  rememberOpener(1)();
  expect(focused()).toEqual(['opener']);
  focus.mockClear();
  const close = rememberOpener(2);
  opener.isGone = true;
  close();
  expect(focused()).toEqual(['neighbour']);
});

test('windows above and after each other lead back one by one, and to the first opener when they close together', () => {
  const { screens, opener } = createScreen();
  press(opener);
  const closeSheet = rememberOpener(1);
  const sheet = new FakeElement('sheet');
  const inSheet = pressableIn(sheet, 'in sheet');
  reach(sheet);
  press(inSheet);
  rememberOpener(2)();
  expect(focused()).toEqual(['in sheet']);
  focus.mockClear();
  // The sheet makes way for a dialog, which opens when the sheet has gone.
  sheet.isGone = true;
  reach(screens);
  closeSheet();
  const closeDialog = rememberOpener(3);
  reach(new FakeElement('dialog'));
  expect(focused()).toEqual([]);
  reach(screens);
  closeDialog();
  expect(focused()).toEqual(['opener']);
});

test('a window that nobody has opened by a press leads nowhere', () => {
  createScreen();
  press(undefined);
  rememberOpener(1)();
  expect(focused()).toEqual([]);
});
