import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { pendingRetries } from '@/core/retryAfterOutage';
import { system } from '@/platform/system';
import { clearPictureCache, KVImage } from './KVImage';

test('a picture that fails to load is tried again after an outage, at most ten times and every ten seconds', () => {
  render(<KVImage uri="https://kavrin.test/car.png" testID="picture" />);
  const delays: (number | undefined)[] = [];
  for (;;) {
    fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: {} });
    const [pendingRetry] = pendingRetries;
    if (!pendingRetry) break;
    delays.push(pendingRetry.minDelay);
    pendingRetries.clear();
    act(() => void pendingRetry.retry());
  }
  expect(delays).toEqual([0, ...Array(9).fill(10_000)]);
});

test('a picture that the server no longer has gives way to its placeholder, until it is tried again', () => {
  render(<KVImage uri="https://kavrin.test/gone.png" img="default-profile" testID="picture" />);
  const isRemote = () => JSON.stringify(screen.getByTestId('picture').props.source).includes('gone.png');
  expect(isRemote()).toBe(true);
  fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: {} });
  expect(isRemote()).toBe(false);
  const [pendingRetry] = pendingRetries;
  act(() => void pendingRetry?.retry());
  expect(isRemote()).toBe(true);
  pendingRetries.clear();
});

test('a picture from the server stays on the phone for the day; a photo of the phone is not stored again', () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 24, 9) });
  const cachingOf = (uri: string) => {
    render(<KVImage uri={uri} testID="picture" />);
    const { source, cachePolicy } = screen.getByTestId('picture').props;
    return [cachePolicy, [source].flat()[0].cacheKey];
  };
  const morning = cachingOf('https://kavrin.test/car.png');
  expect(morning).toEqual(['memory-disk', expect.stringContaining('car.png')]);
  jest.setSystemTime(new Date(2026, 11, 24, 21));
  expect(cachingOf('https://kavrin.test/car.png')).toEqual(morning);
  jest.setSystemTime(new Date(2026, 11, 25, 9));
  expect(cachingOf('https://kavrin.test/car.png')).not.toEqual(morning);
  expect(cachingOf('file:///cache/1.jpg')).toEqual(['memory', undefined]);
  jest.useRealTimers();
});

test('a photo that has changed under its address loads again where it stands, and the pictures beside it stay', () => {
  const [photo, logo] = ['https://kavrin.test/me.jpg', 'https://kavrin.test/logo.png'];
  render(
    <>
      <KVImage uri={photo} testID="photo" />
      <KVImage uri={logo} testID="logo" />
    </>,
  );
  const addressOf = (testID: string) => [screen.getByTestId(testID).props.source].flat()[0].uri;
  act(() => clearPictureCache(photo));
  const changedAddress = addressOf('photo');
  // Phones compare whole addresses, and send none of what follows "#".
  expect(changedAddress).not.toBe(photo);
  expect(changedAddress.split('#')[0]).toBe(photo);
  act(() => clearPictureCache(photo));
  expect(addressOf('photo')).not.toBe(changedAddress);
  expect(addressOf('logo')).toBe(logo);
});

test('what is written in a picture is read out, a long page piece by piece; on iPhones the picture itself must be reachable', () => {
  const pictureOn = (os: 'android' | 'ios', props: Parameters<typeof KVImage>[0]) => {
    jest.replaceProperty(system, 'os', os);
    render(<KVImage testID="picture" {...props} />);
    const { accessible, accessibilityLabel } = screen.getByTestId('picture').props;
    return [accessible, accessibilityLabel];
  };
  const title = '길이 끝나는 곳에서 시작되는 여행. 카브린에서만 만나는 구매 혜택';
  expect(pictureOn('ios', { img: 'grenadier_home' })).toEqual([true, title]);
  // On Android a reachable picture would no longer be part of its button's name.
  expect(pictureOn('android', { img: 'grenadier_home' })).toEqual([false, title]);
  expect(pictureOn('ios', { img: 'grenadier_home', accessibilityLabel: '' })).toEqual([false, '']);
  expect(pictureOn('ios', { uri: 'https://kavrin.test/folder/kcar_20230703v2.png' })).toEqual([false, '']);
  expect(screen.getAllByRole('image').map(({ props }) => props.accessibilityLabel)).toEqual(
    expect.arrayContaining([expect.stringMatching(/^내차팔기/), expect.stringMatching(/^자주 묻는 질문/)]),
  );
  jest.restoreAllMocks();
});
