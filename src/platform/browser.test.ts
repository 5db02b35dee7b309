/** @jest-environment jsdom */
import type { Back } from './back.types';
import { pageFrame } from './pageFrame.web';
import type { PageViewProps } from './webView.types';

// An import without ".web" finds the phone's side here, and `simulatedPhone` has none. So a mock takes its place, and
// `back.web`, which imports it, is loaded with `require`: the type check would follow an import.
jest.mock('./simulatedPhone', () => ({ phoneEvents: { back: { on: () => {} } } }), { virtual: true });

const press = (key: string) => window.dispatchEvent(new KeyboardEvent('keydown', { key }));

test('the back key runs the last handler first, and stops at the first one that acts on it', () => {
  const { back } = require('./back.web') as { back: Back };
  const calls: string[] = [];
  const addHandler = (name: string, isHandled: boolean) =>
    back.on(() => {
      calls.push(name);
      return isHandled;
    });
  addHandler('navigator', true);
  const removeSheetHandler = addHandler('sheet', true);
  addHandler('hint', false);
  press('Escape');
  // The second call must not remove another handler.
  removeSheetHandler();
  removeSheetHandler();
  press('Escape');
  press('a');
  expect(calls).toEqual(['hint', 'sheet', 'hint', 'navigator']);
});

test('a page view receives messages of its own page only, each with the origin that the browser reports', () => {
  const [frame, otherFrame] = [document.createElement('iframe'), document.createElement('iframe')];
  document.body.append(frame, otherFrame);
  const messages: string[][] = [];
  const onMessage = (text: string, origin: string) => messages.push([text, origin]);
  const props: PageViewProps = { title: '', source: { uri: '' }, onMessage };
  const { dispose } = pageFrame(frame, () => props);

  const post = (source: Window | null, data: unknown, origin = 'https://page.example') =>
    window.dispatchEvent(new MessageEvent('message', { source, data, origin }));
  post(frame.contentWindow, 'hello');
  post(frame.contentWindow, 'from elsewhere', 'https://evil.example');
  post(frame.contentWindow, { no: 'text' });
  post(otherFrame.contentWindow, 'another view');
  post(window, 'the app itself');
  dispose();
  post(frame.contentWindow, 'too late');
  expect(messages).toEqual([
    ['hello', 'https://page.example'],
    ['from elsewhere', 'https://evil.example'],
  ]);
});
