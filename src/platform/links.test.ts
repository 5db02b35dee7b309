import { Linking } from 'react-native';
import { intentAddresses } from './intentAddress';
import { links } from './links';

const intent = (extras: string) => `intent://verify?id=1#Intent;${extras};end`;

test.each([
  [
    'the app, then its place in the store',
    'scheme=passapp;package=com.pass',
    ['passapp://verify?id=1', 'market://details?id=com.pass'],
  ],
  ['the page that replaces the app', 'S.browser_fallback_url=https%3A%2F%2Fpass.example', ['https://pass.example']],
  ['no replacement but a page', 'S.browser_fallback_url=javascript%3Aalert(1)', []],
  ['no part of an app by its name', 'component=com.pass/.Hidden;action=com.pass.DELETE', []],
  [
    'nothing for a broken replacement',
    'S.browser_fallback_url=%E0%A4%A;package=com.pass',
    ['market://details?id=com.pass'],
  ],
])('an intent address of a web page opens %s', (_what, extras, expected) => {
  expect(intentAddresses(intent(extras))).toEqual(expected);
});

test('what cannot be opened is tried in turn and rejects in the end', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('no app'));
  await expect(links.open(intent('scheme=passapp;package=com.pass'))).rejects.toThrow('Nothing opens');
  expect(openURL.mock.calls).toEqual([['passapp://verify?id=1'], ['market://details?id=com.pass']]);
});

test('links of our own come back without the system; those of sign-in services are not for us', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockReset();
  let arrive: (event: { url: string }) => void = () => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_type, take) => {
    arrive = take;
    return { remove: () => {} } as ReturnType<typeof Linking.addEventListener>;
  });
  const taken: string[] = [];
  const off = links.on((address) => taken.push(address));
  await links.open('KAVRIN://my-car-list');
  arrive({ url: 'kakao0000://oauth?code=1' });
  arrive({ url: 'kavrin://login' });
  off();
  await links.open('kavrin://too-late');
  expect(taken).toEqual(['KAVRIN://my-car-list', 'kavrin://login']);
  expect(openURL).not.toHaveBeenCalled();
});
