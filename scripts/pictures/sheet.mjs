// Sheets with all pictures and animations and their keys, to look at: node scripts/pictures/sheet.mjs FOLDER
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { chromium } from '@playwright/test';
import { tsImport } from 'tsx/esm/api';
import { findBrowser } from '../setup.mjs';
// Draws the pictures first if their rules have changed.
import './draw.mjs';

const [, , folder = 'sheets'] = process.argv;
mkdirSync(folder, { recursive: true });
const { writeSheets } = await tsImport('./sheet.ts', import.meta.url);
for (const file of await writeSheets(folder)) console.log(file);

const browserPath = findBrowser();
if (browserPath) console.log(await animationSheet());
else console.log('Without a browser the animations are left out.');

/** A picture with eight moments of each animation, on the backgrounds that the app shows it on. */
async function animationSheet() {
  const animationFolder = new URL('../../src/assets/drawn/animation/', import.meta.url);
  const documents = readdirSync(animationFolder).map((name) =>
    JSON.parse(readFileSync(new URL(name, animationFolder), 'utf8')),
  );
  const playerPath = createRequire(import.meta.url).resolve('lottie-web/build/player/lottie_light.js');

  const browser = await chromium.launch({ executablePath: browserPath, args: ['--no-sandbox'] });
  const page = await browser.newPage({ viewport: { width: 1400, height: 100 } });
  await page.setContent('<body style="margin:0;font:12px sans-serif">');
  await page.addScriptTag({ path: playerPath });
  await page.evaluate((animations) => {
    for (const animation of animations) {
      const row = document.createElement('div');
      row.style = 'display:flex;gap:4px;align-items:center;height:150px';
      row.innerHTML = `<span style="width:150px">${animation.nm}</span>`;
      document.body.append(row);
      const backgrounds = /spinner|white/.test(animation.nm) ? ['#009456', '#ffffff', '#4b5563'] : ['#ffffff'];
      const scale = Math.min(146 / animation.w, 140 / animation.h);
      for (let step = 0; step < 8; step++) {
        const container = document.createElement('div');
        const background = backgrounds[step % backgrounds.length];
        container.style = `background:${background};width:${animation.w * scale}px;height:${animation.h * scale}px`;
        row.append(container);
        const animationData = structuredClone(animation);
        const player = window.lottie.loadAnimation({ container, animationData, renderer: 'svg', autoplay: false });
        // `op` is the end, where nothing is drawn. 7.01 in place of 7 puts the last moment just before it.
        player.goToAndStop((animation.op * step) / 7.01, true);
      }
    }
  }, documents);
  const path = `${folder}/animations.png`;
  await page.screenshot({ path, fullPage: true });
  await browser.close();
  return path;
}
