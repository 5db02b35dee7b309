/** @jest-environment jsdom */
import type { Back } from './back.types';
import type { PageViewProps } from './webView.types';

const mockOutside = { back: { on: jest.fn() } };
jest.mock('./door', () => ({ outside: mockOutside }), { virtual: true });

const press = (key: string) => window.dispatchEvent(new KeyboardEvent('keydown', { key }));

test('the last handler is asked first, and one that consumes ends the asking', () => {
  const { back } = require('./back.web') as { back: Back };
  const asked: string[] = [];
  const handler = (name: string, consumes: boolean) =>
    back.on(() => {
      asked.push(name);
      return consumes;
    });
  handler('navigator', true);
  const sheet = handler('sheet', true);
  handler('hint', false);
  press('Escape');
  sheet();
  sheet();
  press('Escape');
  press('a');
  expect(asked).toEqual(['hint', 'sheet', 'hint', 'navigator']);
});

test('a page view hears its own page alone, and learns the origin from the browser', () => {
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
