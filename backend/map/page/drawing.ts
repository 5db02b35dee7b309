import { land } from '../land';
import { type Rank, streets } from '../streets';
import type { Ground } from '../towns';
import { blocks } from './houses';
import { type Box, meet, type Shape, shapeOf } from './sheet';

const COLOURS: Record<Ground, string> = {
  houses: '#f7f6f2',
  offices: '#f7f5f1',
  flats: '#f5f6f1',
  park: '#cdeabb',
  hill: '#d9ebcb',
  water: '#a9d7f5',
};
const OUTSIDE = '#f1f3ec';

/** `widths`: pixels at the zooms 12 to 18. */
type Look = { fill: string; edge: string; widths: number[] };
const LOOKS: Record<Rank, Look> = {
  lane: { fill: '#ffffff', edge: '#e2dfd8', widths: [0, 0, 0.7, 1.6, 4, 7, 12] },
  street: { fill: '#ffffff', edge: '#d3cfc6', widths: [1.2, 2.2, 4, 6, 9, 14, 24] },
  wide: { fill: '#ffeebb', edge: '#e6cd8b', widths: [1.8, 3, 5, 7.5, 12, 19, 32] },
  motorway: { fill: '#ffd988', edge: '#e2ae4e', widths: [2.4, 3.6, 5.5, 8, 12, 19, 32] },
};
const RANKS = Object.keys(LOOKS) as Rank[];
const widthAt = (rank: Rank, zoom: number) => LOOKS[rank].widths[Math.min(6, Math.max(0, zoom - 12))] ?? 0;

const ground = land.map(({ ground, outline }) => ({ ...shapeOf(outline, true), colour: COLOURS[ground] }));
const ways = streets.map(({ line, rank }) => ({ ...shapeOf(line), rank }));

/** Draws the part of the sheet that lies in the box. `scale`: pixels of the map for each pixel of the sheet. */
export function drawGround(context: CanvasRenderingContext2D, box: Box, zoom: number, scale: number) {
  const seen = <One extends Shape>(all: One[]) => all.filter((one) => meet(one.box, box, 40 / scale));
  context.fillStyle = OUTSIDE;
  context.fillRect(box[0], box[1], box[2] - box[0], box[3] - box[1]);
  for (const { path, colour } of seen(ground)) {
    context.fillStyle = colour;
    context.fill(path);
  }
  if (zoom >= 16) {
    context.fillStyle = '#e9e5dc';
    context.strokeStyle = '#d8d3c7';
    context.lineWidth = 0.8 / scale;
    for (const block of blocks.filter((one) => meet(one.box, box))) {
      context.fill(block.houses());
      if (zoom > 16) context.stroke(block.houses());
    }
  }
  const seenWays = seen(ways);
  context.lineCap = 'round';
  context.lineJoin = 'round';
  for (const rank of RANKS) {
    const width = widthAt(rank, zoom);
    const shapes = width ? seenWays.filter((way) => way.rank === rank) : [];
    for (const [colour, more] of [
      [LOOKS[rank].edge, 1.6],
      [LOOKS[rank].fill, 0],
    ] as const) {
      context.strokeStyle = colour;
      context.lineWidth = (width + more) / scale;
      for (const { path } of shapes) context.stroke(path);
    }
  }
}
