import { type Coords, type DoneCallback, GridLayer } from 'leaflet';
import { drawGround } from './drawing';
import { drawLabels } from './labels';
import { type Box, origin, SHEET_ZOOM } from './sheet';

const SIZE = 256;

/** Tiles are drawn between the frames, so that a map that is being dragged never stops. */
const waiting: (() => void)[] = [];
function drawNext() {
  const until = performance.now() + 6;
  while (waiting.length > 0 && performance.now() < until) waiting.shift()?.();
  if (waiting.length > 0) requestAnimationFrame(drawNext);
}

function draw(tile: HTMLCanvasElement, coords: Coords, density: number) {
  const { x, y, z } = coords;
  const context = tile.getContext('2d') as CanvasRenderingContext2D;
  const scale = 2 ** (z - SHEET_ZOOM);
  const [left, top] = [x * SIZE - origin[0] * scale, y * SIZE - origin[1] * scale];
  const box: Box = [left, top, left + SIZE, top + SIZE];
  context.setTransform(scale * density, 0, 0, scale * density, -left * density, -top * density);
  drawGround(context, box.map((side) => side / scale) as unknown as Box, z, scale);
  context.setTransform(density, 0, 0, density, -left * density, -top * density);
  drawLabels(context, coords, box);
}

/** The streets, drawn on the spot. */
export class GroundLayer extends GridLayer {
  protected override createTile(coords: Coords, done: DoneCallback) {
    const tile = document.createElement('canvas');
    const density = Math.min(3, window.devicePixelRatio || 1);
    tile.width = SIZE * density;
    tile.height = SIZE * density;
    waiting.push(() => {
      draw(tile, coords, density);
      done(undefined, tile);
    });
    if (waiting.length === 1) requestAnimationFrame(drawNext);
    return tile;
  }
}
