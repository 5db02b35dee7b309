import { httpError } from '../httpError';
import { BRIDGE_SCRIPT, escapeHtml, htmlPage } from '../page';
import { get } from '../route';
import { contents } from './library';

export const contentsPages = [
  /** The text of an article. The app draws picture and title above it and gives the page the height that it reports. */
  get('/pages/content/html/:id', ({ params }) => {
    const { title, text } = contents.find(({ id }) => id === Number(params.id)) ?? {};
    if (!title || !text) throw httpError(404);
    const paragraphs = text.map((paragraph, index) =>
      index % 2 ? `<p>${escapeHtml(paragraph)}</p>` : `<h2>${escapeHtml(paragraph)}</h2>`,
    );
    return htmlPage(
      title,
      `<main style="padding-top:0">${paragraphs.join('\n')}
<p><a href="/pages/event/winter-tire">함께 보면 좋은 글: 겨울철 타이어 점검</a></p></main>
<script>
const text = document.querySelector('main');
new ResizeObserver(() => {
  window.ReactNativeWebView?.postMessage(String(Math.ceil(text.getBoundingClientRect().height)));
}).observe(text);
</script>`,
      { head: BRIDGE_SCRIPT },
    );
  }),
  /**
   * Stands in for the player of the video service: a picture, a bar that moves while it "plays", and a link to the film's
   * own page. On phones such a link replaces the page around the player.
   */
  get('/pages/video/embed/:video', ({ params }) =>
    htmlPage(
      '동영상',
      `<button aria-label="재생" style="background-image:url(/files/video/vi/${encodeURIComponent(params.video)}/0.jpg)">
<span>▶</span><i></i></button>
<a href="/pages/video/watch/${encodeURIComponent(params.video)}" target="_parent">영상 페이지에서 보기</a>
<style>
  button { position: fixed; inset: 0; width: 100%; border: 0; background: #000 center / cover }
  a { position: fixed; right: 12px; top: 8px; color: #fff; font-size: 12px; text-shadow: 0 0 4px #000 }
  span { display: inline-block; width: 64px; border-radius: 14px; color: #fff; background: #111c; font: 24px/44px system-ui }
  i { position: absolute; left: 0; bottom: 0; width: 100%; height: 4px; background: #f03; transform-origin: left;
    animation: run 180s linear both paused }
  [aria-label='멈춤'] i { animation-play-state: running }
  [aria-label='멈춤'] span { visibility: hidden }
  @keyframes run { from { transform: scaleX(0) } }
</style>
<script>
const player = document.querySelector('button');
player.onclick = () => {
  player.ariaLabel = player.ariaLabel === '재생' ? '멈춤' : '재생';
};
</script>`,
      { head: BRIDGE_SCRIPT },
    ),
  ),
  get('/pages/video/watch/:video', () => htmlPage('동영상', '<main><h1>영상 페이지</h1></main>')),
];
