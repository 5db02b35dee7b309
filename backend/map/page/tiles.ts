import { type Coords, type DoneCallback, GridLayer } from 'leaflet';
import { drawBetweenFrames } from './drawBetweenFrames';
import { drawGround } from './drawing';
import { drawLabels } from './labels';
import { BASE_ZOOM, type Box, ORIGIN } from './pixels';

const SIZE = 256;

/**
 * The steps that draw a tile: first the ground with its streets, in pixels at `BASE_ZOOM`, then the labels, in pixels at
 * the tile's own zoom. Both count from the map's centre.
 */
function drawingSteps(tile: HTMLCanvasElement, coords: Coords, pixelRatio: number) {
  const { x, y, z } = coords;
  const context = tile.getContext('2d') as CanvasRenderingContext2D;
  /** The size of a pixel at `BASE_ZOOM` in this tile. */
  const scale = 2 ** (z - BASE_ZOOM);
  const [left, top] = [x * SIZE - ORIGIN[0] * scale, y * SIZE - ORIGIN[1] * scale];
  const box: Box = [left, top, left + SIZE, top + SIZE];
  return [
    () => {
      context.setTransform(scale * pixelRatio, 0, 0, scale * pixelRatio, -left * pixelRatio, -top * pixelRatio);
      drawGround(context, box.map((side) => side / scale) as unknown as Box, z, scale);
    },
    () => {
      context.setTransform(pixelRatio, 0, 0, pixelRatio, -left * pixelRatio, -top * pixelRatio);
      drawLabels(context, coords, box);
    },
  ];
}

/** The tiles of the map. They are drawn in the browser, not loaded as pictures. */
export class GroundLayer extends GridLayer {
  protected override createTile(coords: Coords, done: DoneCallback) {
    const tile = document.createElement('canvas');
    const pixelRatio = Math.min(3, window.devicePixelRatio || 1);
    tile.width = SIZE * pixelRatio;
    tile.height = SIZE * pixelRatio;
    for (const step of [...drawingSteps(tile, coords, pixelRatio), () => done(undefined, tile)]) {
      // The map may have dropped the tile meanwhile.
      drawBetweenFrames(() => tile.isConnected && step());
    }
    return tile;
  }
}
