import { pictureTexts } from '@/design-system/assetRegistry';
import { KVWebView } from '@/features/menu/shared';
import { CATALOG_PICTURE } from './media';
import { useFirstTouch } from './useFirstTouch';

/** The message that the page sends to the app. */
const TOUCHED = 'touched';
const TEXTS = pictureTexts(CATALOG_PICTURE.split('/').at(-1)).map(({ text }) => text);
/**
 * Runs in the web view: makes the picture as wide as the view, gives it its texts for screen readers, and reports the
 * first touch, because the app gets no touch events from a web view.
 */
const PAGE_SCRIPT = `(function () {
  var picture = document.images[0];
  if (!picture) return;
  document.body.style.cssText = 'margin:0;height:auto;display:block';
  picture.alt = ${JSON.stringify(TEXTS.join('. '))};
  picture.style.cssText = 'display:block;width:100%;height:auto;margin:0;cursor:auto';
  function reportTouch() { window.ReactNativeWebView.postMessage('${TOUCHED}'); }
  document.addEventListener('touchend', reportTouch, { once: true });
  document.addEventListener('touchcancel', reportTouch, { once: true });
})();`;

/** The printed catalogue in a web view of its own. */
export function GrenadierCatalogSection() {
  const trackFirstTouch = useFirstTouch('GRENADIER_CATALOG_SCROLL');
  return (
    <KVWebView
      uri={CATALOG_PICTURE}
      title="카탈로그"
      scriptAfterLoad={PAGE_SCRIPT}
      allowsBackForwardNavigationGestures={false}
      onMessage={(text) => text === TOUCHED && trackFirstTouch()}
    />
  );
}
