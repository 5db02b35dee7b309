import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import type { OutputFile } from 'esbuild';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { httpError } from '../httpError';
import { htmlPage } from '../page';
import { get } from '../route';

const folder = '/files/map';

/** The code of the pages, bundled for the browser when one of them is first opened. */
let built: Promise<OutputFile[]> | undefined;
async function build() {
  // Not with this file's own `require`: tsx would add a query to the name of the program that esbuild starts.
  const { build: bundle }: typeof import('esbuild') = createRequire(resolve('package.json'))('esbuild');
  const { outputFiles } = await bundle({
    entryPoints: ['chauffeur', 'nearby'].map((name) => `backend/map/page/${name}.ts`),
    bundle: true,
    write: false,
    outdir: '/',
    publicPath: folder,
    loader: { '.png': 'file' },
    target: 'es2022',
  });
  return outputFiles;
}

const TYPES: Record<string, string> = {
  js: 'text/javascript; charset=utf-8',
  css: 'text/css',
  png: 'image/png',
};

/** The app's own icons, white, for the places of each category. */
const SIGNS = {
  주유소: 'icon-gas-station-active-16',
  전기차: 'icon-charge-station-active-16',
  수소차: 'icon-hydrogen-station-active-16',
  세차장: 'icon-nearby-wash-shop-active-16',
  서비스센터: 'icon-nearby-service-active-16',
  정비소: 'icon-nearby-service-active-16',
  타이어샵: 'icon-nearby-tire-shop-active-16',
} satisfies Record<NearbyServiceCategory, string>;

function signs() {
  const { icons }: typeof import('@/assets/drawing/icons') = require('@/assets/drawing/icons');
  const symbols = Object.entries(SIGNS).map(
    ([service, icon]) => `<symbol id="${service}" viewBox="0 0 16 16">${icons[icon]?.draw()}</symbol>`,
  );
  return `<svg hidden>${symbols.join('')}</svg>`;
}

const mapPage = (title: string, name: string, body = '') =>
  htmlPage(title, `<div id="map"></div>${body}<script src="${folder}/${name}.js"></script>`, {
    head: `<script src="/pages/bridge.js"></script><link rel="stylesheet" href="${folder}/${name}.css">`,
  });

/** Stand in for pages of the service's own web site, which the app shows below its sheets and talks to by messages. */
export const mapPages = [
  get('/pages/drivingAgent/tmap', () =>
    mapPage('대리운전 지도', 'chauffeur', '<div id="middle"></div><div id="search" hidden><i></i><i></i><i></i></div>'),
  ),
  get('/pages/find-service/tmap/', () => mapPage('주변 서비스 지도', 'nearby', signs())),
  get('/files/map/:name', async ({ params: { name } }) => {
    built ??= build();
    const file = (await built).find(({ path }) => path === `/${name}`);
    if (!file) throw httpError(404);
    return new Response(file.contents as Uint8Array<ArrayBuffer>, {
      headers: { 'content-type': TYPES[name.split('.').at(-1) ?? ''] ?? 'application/octet-stream' },
    });
  }),
];
