import { Linking } from 'react-native';
import { intentAddresses } from './intentAddress';
import { links } from './links';

const intentAddress = (extras: string) => `intent://verify?id=1#Intent;${extras};end`;

test.each([
  [
    'the app, then its place in the store',
    'scheme=passapp;package=com.pass',
    ['passapp://verify?id=1', 'market://details?id=com.pass'],
  ],
  ['the page that replaces the app', 'S.browser_fallback_url=https%3A%2F%2Fpass.example', ['https://pass.example']],
  ['nothing if the replacement is no web page', 'S.browser_fallback_url=javascript%3Aalert(1)', []],
  ['nothing if it names an inner part of an app', 'component=com.pass/.Hidden;action=com.pass.DELETE', []],
  [
    'the store if the address of the replacement is broken',
    'S.browser_fallback_url=%E0%A4%A;package=com.pass',
    ['market://details?id=com.pass'],
  ],
])('an intent address of a web page opens %s', (_what, extras, expected) => {
  expect(intentAddresses(intentAddress(extras))).toEqual(expected);
});

test('an intent address may contain the whole link of the app', () => {
  expect(intentAddresses('intent:cardapp://pay?id=1#Intent;package=com.card;end')).toEqual([
    'cardapp://pay?id=1',
    'market://details?id=com.card',
  ]);
});

test('an intent address tries the app, then the store, and rejects if neither opens', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('no app'));
  await expect(links.open(intentAddress('scheme=passapp;package=com.pass'))).rejects.toThrow('Nothing opens');
  expect(openURL.mock.calls).toEqual([['passapp://verify?id=1'], ['market://details?id=com.pass']]);
});

test.each([
  ['android', 'a link of a message', 'kavrin://my-car-list', 'kavrin://my-car-list'],
  ['ios', 'a link of a message', 'kavrin://my-car-list', 'kavrin://my-car-list'],
  // The system has ended the app while the user was there. On Android this answer goes to the service's own library.
  ['ios', 'the answer of a sign-in service', 'kakao0000://oauth?code=1', null],
  ['android', 'the app’s icon', null, null],
  ['ios', 'the app’s icon', null, null],
])('on %s, when %s starts the app with %s, the link to open is %s', async (_system, _cause, address, link) => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(address);
  expect(await links.launchLink()).toBe(link);
});

test('the app receives its own links without the help of the system, and no links of sign-in services', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockReset();
  let sendSystemLink: (event: { url: string }) => void = () => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_type, listener) => {
    sendSystemLink = listener;
    return { remove: () => {} } as ReturnType<typeof Linking.addEventListener>;
  });
  const receivedLinks: string[] = [];
  const removeListener = links.on((address) => receivedLinks.push(address));
  await links.open('KAVRIN://my-car-list');
  sendSystemLink({ url: 'kakao0000://oauth?code=1' });
  sendSystemLink({ url: 'kavrin://login' });
  removeListener();
  await links.open('kavrin://too-late');
  expect(receivedLinks).toEqual(['KAVRIN://my-car-list', 'kavrin://login']);
  expect(openURL).not.toHaveBeenCalled();
});
