import { KVWebView } from '@/features/home/public';
import { CATALOG_PICTURE } from './media';
import { useFirstTouch } from './useFirstTouch';

const TOUCHED = 'touched';
/**
 * Runs in the web view: makes the picture as wide as the view, and reports the first touch, which the app cannot see by
 * itself.
 */
const FIT_AND_LISTEN = `(function () {
  var picture = document.images[0];
  if (!picture) return;
  document.body.style.cssText = 'margin:0;height:auto;display:block';
  picture.style.cssText = 'display:block;width:100%;height:auto;margin:0;cursor:auto';
  function tell() { window.ReactNativeWebView.postMessage('${TOUCHED}'); }
  document.addEventListener('touchend', tell, { once: true });
  document.addEventListener('touchcancel', tell, { once: true });
})();`;

/** The printed catalogue in a web view of its own. */
export function GrenadierCatalogSection() {
  const tellTouch = useFirstTouch('GRENADIER_CATALOG_SCROLL');
  return (
    <KVWebView
      uri={CATALOG_PICTURE}
      title="카탈로그"
      after={FIT_AND_LISTEN}
      allowsBackForwardNavigationGestures={false}
      onMessage={(text) => text === TOUCHED && tellTouch()}
    />
  );
}
