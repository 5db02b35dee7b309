import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import type { OutputFile } from 'esbuild';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { httpError } from '../httpError';
import { BRIDGE_SCRIPT, htmlPage } from '../page';
import { get } from '../route';

const FOLDER = '/files/map';

/** The pages' code for the browser. It is bundled when one of the pages first opens. */
let bundle: Promise<OutputFile[]> | undefined;
async function buildBundle() {
  // Not with this file's own `require`: tsx would add a query to the name of the program that esbuild starts.
  const { build }: typeof import('esbuild') = createRequire(resolve('package.json'))('esbuild');
  const { outputFiles } = await build({
    entryPoints: ['chauffeur', 'nearby'].map((name) => `backend/map/page/${name}.ts`),
    bundle: true,
    write: false,
    outdir: '/',
    publicPath: FOLDER,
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

/** The app's own white icons, for the markers of each category. */
const MARKER_ICONS = {
  주유소: 'icon-gas-station-active-16',
  전기차: 'icon-charge-station-active-16',
  수소차: 'icon-hydrogen-station-active-16',
  세차장: 'icon-nearby-wash-shop-active-16',
  서비스센터: 'icon-nearby-service-active-16',
  정비소: 'icon-nearby-service-active-16',
  타이어샵: 'icon-nearby-tire-shop-active-16',
} satisfies Record<NearbyServiceCategory, string>;

function iconSymbols() {
  // The drawings load with the first map, not with the server.
  const { icons }: typeof import('@/assets/drawing/icons') = require('@/assets/drawing/icons');
  const symbols = Object.entries(MARKER_ICONS).map(
    ([category, icon]) => `<symbol id="${category}" viewBox="0 0 16 16">${icons[icon]?.draw()}</symbol>`,
  );
  return `<svg hidden>${symbols.join('')}</svg>`;
}

const mapPage = (title: string, name: string, body = '') =>
  htmlPage(title, `<div id="map"></div>${body}<script src="${FOLDER}/${name}.js"></script>`, {
    head: `${BRIDGE_SCRIPT}<link rel="stylesheet" href="${FOLDER}/${name}.css">`,
  });

/** Stand in for pages of the service's own web site, which the app shows below its sheets and talks to by messages. */
export const mapPages = [
  get('/pages/drivingAgent/tmap', () =>
    mapPage('대리운전 지도', 'chauffeur', '<div id="middle"></div><div id="search" hidden><i></i><i></i><i></i></div>'),
  ),
  get('/pages/find-service/tmap/', () => mapPage('주변 서비스 지도', 'nearby', iconSymbols())),
  get('/files/map/:name', async ({ params: { name } }) => {
    bundle ??= buildBundle();
    const file = (await bundle).find(({ path }) => path === `/${name}`);
    if (!file) throw httpError(404);
    return new Response(file.contents as Uint8Array<ArrayBuffer>, {
      headers: { 'content-type': TYPES[name.split('.').at(-1) ?? ''] ?? 'application/octet-stream' },
    });
  }),
];
