export const textResponse = (type: string, data: string, status = 200) =>
  new Response(data, { status, headers: { 'content-type': `${type}; charset=utf-8` } });

/** Escapes a text for a page, attributes included. */
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The app's own font. */
const FONTS = Object.entries({ Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 }).map(
  ([name, weight]) => `
  @font-face { font-family: Pretendard; font-weight: ${weight}; src: url(/files/fonts/${name}) }`,
);

const STYLE = `${FONTS.join('')}
  * { box-sizing: border-box }
  body { margin: 0; color: #111827; background: #fff; font: 15px/1.6 Pretendard, system-ui, sans-serif;
    word-break: keep-all; -webkit-text-size-adjust: 100% }
  header { position: sticky; top: 0; display: flex; align-items: center; height: 52px; padding: 0 4px;
    background: #fff; border-bottom: 1px solid #f3f4f6 }
  header b { flex: 1; margin-right: 44px; text-align: center; font-size: 17px }
  #back-button { width: 44px; height: 44px; border: 0; background: none; font-size: 28px; line-height: 1 }
  main { max-width: 480px; margin: 0 auto; padding: 20px 20px 48px }
  h1 { margin: 0 0 4px; font-size: 22px; line-height: 1.35 }
  h2 { margin: 28px 0 8px; font-size: 16px }
  p { margin: 0 0 12px }
  small, .quiet { color: #6b7280; font-size: 13px }
  a { color: #00995a }
  .rows { margin: 0; padding: 0; list-style: none }
  .rows > li { border-bottom: 1px solid #f3f4f6 }
  .rows a, .rows button { display: block; width: calc(100% + 8px); margin: 0 -4px; padding: 14px 4px; border: 0;
    background: none; color: inherit; font: inherit; text-align: left; text-decoration: none }
  .rows a:active, .rows button:active { background: #f3f4f6 }
  .rows b, .rows small { display: block }
  .rows [aria-current] b { color: #00995a }
  .main-button { display: block; width: 100%; padding: 14px; border: 0; border-radius: 12px; color: #fff;
    background: #00bf6f; font: inherit; font-weight: 600; text-align: center; text-decoration: none }`;

/** For a page's head: in the browser build, the app's scripts then run before the page's own, as they do on phones. */
export const BRIDGE_SCRIPT = '<script src="/pages/bridge.js"></script>';

/** A page at phone size. `head` is HTML for the beginning of the page's head. */
export const htmlPage = (title: string, body: string, { head = '', status = 200 } = {}) =>
  textResponse(
    'text/html',
    `<!doctype html>
<html lang="ko">
<head>
<meta charset="utf-8">
${head}
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${escapeHtml(title)}</title>
<style>${STYLE}
</style>
</head>
<body>
${body}
</body>
</html>`,
    status,
  );

/**
 * A page that the app opens in a web view. The app either hides the page's header, or lets its back button close the
 * screen.
 */
export const webViewPage = (title: string, html: string, { head = '', status = 200 } = {}) =>
  htmlPage(
    title,
    `<header><button id="back-button" aria-label="뒤로">‹</button><b>${escapeHtml(title)}</b></header>
<main>${html}</main>`,
    { head: BRIDGE_SCRIPT + head, status },
  );

/** Registers the page with the app around it. If that app has another origin, the browser throws an error. */
export const bridgeScript = () =>
  textResponse('text/javascript', 'try { window.parent.__pageBridge?.(window); } catch {}');

export const missingPage = (status: number) =>
  webViewPage(
    '페이지 없음',
    `<h1>페이지를 열 수 없어요</h1>
<p>주소가 바뀌었거나 아직 준비 중인 페이지예요.</p>`,
    { status },
  );
