/** @jest-environment jsdom */
import type { Back } from './back.types';
import type { PageViewProps } from './webView.types';

const mockOutside = { back: { on: jest.fn() } };
jest.mock('./simulatedPhone', () => ({ outside: mockOutside }), { virtual: true });

const press = (key: string) => window.dispatchEvent(new KeyboardEvent('keydown', { key }));

test('the back key runs the last handler first, and stops at the first one that acts on it', () => {
  const { back } = require('./back.web') as { back: Back };
  const asked: string[] = [];
  const handler = (name: string, acts: boolean) =>
    back.on(() => {
      asked.push(name);
      return acts;
    });
  handler('navigator', true);
  const sheet = handler('sheet', true);
  handler('hint', false);
  press('Escape');
  // The second call must not remove another handler.
  sheet();
  sheet();
  press('Escape');
  press('a');
  expect(asked).toEqual(['hint', 'sheet', 'hint', 'navigator']);
});

test('a page view receives messages of its own page only, each with the origin that the browser reports', () => {
  const { pageFrame } = require('./pageFrame.web') as typeof import('./pageFrame.web');
  const [ours, other] = [document.createElement('iframe'), document.createElement('iframe')];
  document.body.append(ours, other);
  const heard: string[][] = [];
  const hear = (text: string, origin: string) => heard.push([text, origin]);
  const props: PageViewProps = { title: '', source: { uri: '' }, onMessage: hear };
  const { end } = pageFrame(ours, () => props);

  const post = (source: Window | null, data: unknown, origin = 'https://page.example') =>
    window.dispatchEvent(new MessageEvent('message', { source, data, origin }));
  post(ours.contentWindow, 'hello');
  post(ours.contentWindow, 'from elsewhere', 'https://evil.example');
  post(ours.contentWindow, { no: 'text' });
  post(other.contentWindow, 'another view');
  post(window, 'the app itself');
  end();
  post(ours.contentWindow, 'too late');
  expect(heard).toEqual([
    ['hello', 'https://page.example'],
    ['from elsewhere', 'https://evil.example'],
  ]);
});
