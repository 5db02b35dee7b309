import { Asset } from 'expo-asset';
import { FONT_WEIGHT } from './KVText';

const FILES: Record<string, number> = {
  'Pretendard-Regular': require('pretendard/dist/web/static/woff2-subset/Pretendard-Regular.subset.woff2'),
  'Pretendard-Medium': require('pretendard/dist/web/static/woff2-subset/Pretendard-Medium.subset.woff2'),
  'Pretendard-SemiBold': require('pretendard/dist/web/static/woff2-subset/Pretendard-SemiBold.subset.woff2'),
  'Pretendard-Bold': require('pretendard/dist/web/static/woff2-subset/Pretendard-Bold.subset.woff2'),
  'Pretendard-ExtraBold': require('pretendard/dist/web/static/woff2-subset/Pretendard-ExtraBold.subset.woff2'),
};

/** The browser loads each font when a text first needs it, and shows the system's until then. */
export function loadFonts() {
  const faces = Object.values(FONT_WEIGHT).map(
    (family) =>
      `@font-face{font-family:"${family}";font-display:swap;src:url("${Asset.fromModule(FILES[family] ?? 0).uri}") format("woff2")}`,
  );
  const sheet = document.createElement('style');
  // Korean lines break between words. A pull at the top of a screen does not reload the page.
  sheet.textContent = `${faces.join('')}body{word-break:keep-all}html{overscroll-behavior-y:none}`;
  document.head.append(sheet);
}
