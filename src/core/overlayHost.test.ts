import { closeOverlays, createOverlayHost } from './overlayHost';

test('an overlay that waits for its component is closed with the others', () => {
  const host = createOverlayHost<string>();
  const shown: string[] = [];
  host.open('an error');
  closeOverlays();
  host.open('the sign-in');
  host.mount((item) => shown.push(item));
  expect(shown).toEqual(['the sign-in']);
});
