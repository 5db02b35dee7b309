import { type Coords, type DoneCallback, GridLayer } from 'leaflet';
import { betweenFrames } from './betweenFrames';
import { drawGround } from './drawing';
import { drawLabels } from './labels';
import { type Box, origin, SHEET_ZOOM } from './sheet';

const SIZE = 256;

/** What a tile's picture is made of, one layer after the other. */
function layers(tile: HTMLCanvasElement, coords: Coords, density: number) {
  const { x, y, z } = coords;
  const context = tile.getContext('2d') as CanvasRenderingContext2D;
  const scale = 2 ** (z - SHEET_ZOOM);
  const [left, top] = [x * SIZE - origin[0] * scale, y * SIZE - origin[1] * scale];
  const box: Box = [left, top, left + SIZE, top + SIZE];
  return [
    () => {
      context.setTransform(scale * density, 0, 0, scale * density, -left * density, -top * density);
      drawGround(context, box.map((side) => side / scale) as unknown as Box, z, scale);
    },
    () => {
      context.setTransform(density, 0, 0, density, -left * density, -top * density);
      drawLabels(context, coords, box);
    },
  ];
}

/** The map's ground and names, drawn in the browser instead of loaded as pictures. */
export class GroundLayer extends GridLayer {
  protected override createTile(coords: Coords, done: DoneCallback) {
    const tile = document.createElement('canvas');
    const density = Math.min(3, window.devicePixelRatio || 1);
    tile.width = SIZE * density;
    tile.height = SIZE * density;
    for (const step of [...layers(tile, coords, density), () => done(undefined, tile)]) {
      // The map may have moved on meanwhile.
      betweenFrames(() => tile.isConnected && step());
    }
    return tile;
  }
}
