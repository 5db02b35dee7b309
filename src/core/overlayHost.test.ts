import { closeOverlays, createOverlayHost } from './overlayHost';

test('`closeOverlays` also drops an overlay that still waits for its component', () => {
  const host = createOverlayHost<string>();
  const shownItems: string[] = [];
  host.open('an error');
  closeOverlays();
  host.open('the sign-in');
  host.mount((item) => shownItems.push(item));
  expect(shownItems).toEqual(['the sign-in']);
});
