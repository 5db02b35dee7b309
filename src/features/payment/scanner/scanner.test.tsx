import { act, fireEvent, screen } from '@testing-library/react-native';
import { goBack, push, type ScreenProps } from '@/core/navigation';
import { closeOverlays } from '@/core/overlayHost';
import { KVText } from '@/design-system/KVText';
import type { TextCameraComponent } from '@/platform/camera.types';
import { lifecycle } from '@/platform/lifecycle';
import type { AppState } from '@/platform/lifecycle.types';
import { createScreenOpener, routeNames, screenWith } from '../../../../test/createScreenOpener';
import { paymentScreens } from '../screens';

const mockPhone: { camera?: React.ComponentProps<TextCameraComponent> } = {};
jest.mock('@/platform/camera', () => ({
  camera: { hasBackCamera: async () => true },
  TextCamera: (props: typeof mockPhone.camera) => {
    mockPhone.camera = props;
    return null;
  },
}));

const openScreen = createScreenOpener({
  ...paymentScreens,
  GNBPaymentMethod: screenWith(() => null),
  RegisterPaymentMethodInput: screenWith(({ route }: ScreenProps<'RegisterPaymentMethodInput'>) => (
    <KVText>{JSON.stringify(route.params)}</KVText>
  )),
});

const passTime = (milliseconds: number) => act(async () => void jest.advanceTimersByTime(milliseconds));
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
/** The camera reads this text. */
const readText = (text: string) => act(async () => mockPhone.camera?.onText(text));

async function openFrom(name: 'GNBPaymentMethod' | 'RegisterPaymentMethodInput') {
  await openScreen(name);
  await act(async () => push('AutomationOcr', { isPermissionGranted: true }));
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('half a second after the camera has last read a card, the form replaces the scanner', async () => {
  await openFrom('GNBPaymentMethod');
  // A number without its expiry date is no card yet.
  await readText('1234 5678 9012 3456');
  // The scanner stops after a minute: the first card comes just before.
  await passTime(59_800);
  await readText('1234 5678 9012 3456\n12/25');
  await passTime(400);
  await readText('1234 5678 9012 3457\n12/25');
  await passTime(400);
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod', 'AutomationOcr']);
  await passTime(100);
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod', 'RegisterPaymentMethodInput']);
  expect(screen.getByText('{"cardNumber":"1234567890123457","expiryDate":"12/25"}')).toBeTruthy();
  await passTime(60_000);
  expect(screen.queryByText('스캔 시간이 초과되었어요')).toBeNull();
});

test('a scanner that was opened from the form returns to that form with the card', async () => {
  await openFrom('RegisterPaymentMethodInput');
  await readText('3712 345678 90123\n11/27');
  await passTime(500);
  expect(routeNames()).toEqual(['MainBottomTab', 'RegisterPaymentMethodInput']);
  expect(screen.getByText('{"cardNumber":"371234567890123","expiryDate":"11/27"}')).toBeTruthy();
});

test('if a form is open further down, it stays there, and a new form replaces the scanner', async () => {
  await openScreen('RegisterPaymentMethodInput');
  await act(async () => push('GNBPaymentMethod'));
  await act(async () => push('AutomationOcr', { isPermissionGranted: true }));
  await press('직접 입력하기');
  const form = 'RegisterPaymentMethodInput';
  expect(routeNames()).toEqual(['MainBottomTab', form, 'GNBPaymentMethod', form]);
});

test('after a minute the scanner stops until the user tries again; a card that was read too late then opens the form', async () => {
  await openFrom('GNBPaymentMethod');
  await passTime(60_000);
  expect(mockPhone.camera?.active).toBe(false);
  // The camera has read this card just before the end of the minute, and reports it just after.
  await readText('1234 5678 9012 3456\n12/25');
  await passTime(1000);
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod', 'AutomationOcr']);
  await press('다시 시도');
  expect(mockPhone.camera?.active).toBe(true);
  await passTime(500);
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod', 'RegisterPaymentMethodInput']);
});

test('the minute does not count while the user is in another app', async () => {
  const listeners: ((state: AppState) => void)[] = [];
  jest.spyOn(lifecycle, 'on').mockImplementation((listener) => {
    listeners.push(listener);
    return () => {};
  });
  const appState = jest.spyOn(lifecycle, 'state', 'get');
  const changeTo = async (state: AppState) => {
    appState.mockReturnValue(state);
    await act(async () => listeners.forEach((listener) => void listener(state)));
  };
  await openFrom('GNBPaymentMethod');
  await passTime(30_000);
  await changeTo('background');
  await passTime(60_000);
  await changeTo('active');
  await passTime(59_000);
  expect(screen.queryByText('스캔 시간이 초과되었어요')).toBeNull();
  await passTime(1000);
  expect(screen.getByText('스캔 시간이 초과되었어요')).toBeTruthy();
  jest.restoreAllMocks();
});

test('if a link opens another screen after the time-out, the scanner works again when the user returns', async () => {
  await openFrom('GNBPaymentMethod');
  await passTime(60_000);
  await act(async () => {
    closeOverlays();
    push('GNBPaymentMethod');
  });
  await act(async () => goBack());
  expect(mockPhone.camera?.active).toBe(true);
  await passTime(60_000);
  expect(screen.getByText('스캔 시간이 초과되었어요')).toBeTruthy();
});
