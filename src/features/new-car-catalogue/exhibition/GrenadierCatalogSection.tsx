import { KVWebView } from '@/features/home/public';
import { CATALOG_PICTURE } from './media';
import { useFirstTouch } from './useFirstTouch';

const TOUCHED = 'touched';
/** Browsers show a picture as a whole; this one is as wide as the view and is scrolled. Touches do not leave the page. */
const FIT_AND_LISTEN = `(function () {
  var picture = document.images[0];
  if (!picture) return;
  document.body.style.cssText = 'margin:0;height:auto;display:block';
  picture.style.cssText = 'display:block;width:100%;height:auto;margin:0;cursor:auto';
  function tell() { window.ReactNativeWebView.postMessage('${TOUCHED}'); }
  document.addEventListener('touchend', tell, { once: true });
  document.addEventListener('touchcancel', tell, { once: true });
})();`;

/** The printed catalogue, scrolled in a view of its own. */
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
