import { land } from '../land';
import { type Rank, streets } from '../streets';
import type { LandUse } from '../towns';
import { blocks } from './houses';
import { type Box, overlap, type Shape, shapeOf } from './pixels';

const COLOURS: Record<LandUse, string> = {
  houses: '#f7f6f2',
  offices: '#f7f5f1',
  flats: '#f5f6f1',
  park: '#cdeabb',
  hill: '#d9ebcb',
  water: '#a9d7f5',
};
const BACKGROUND = '#f1f3ec';

/** `widths`: in pixels, at the zooms 12 to 18. */
type RoadStyle = { fill: string; edge: string; widths: number[] };
const ROAD_STYLES: Record<Rank, RoadStyle> = {
  lane: { fill: '#ffffff', edge: '#e2dfd8', widths: [0, 0, 0.7, 1.6, 4, 7, 12] },
  street: { fill: '#ffffff', edge: '#d3cfc6', widths: [1.2, 2.2, 4, 6, 9, 14, 24] },
  wide: { fill: '#ffeebb', edge: '#e6cd8b', widths: [1.8, 3, 5, 7.5, 12, 19, 32] },
  motorway: { fill: '#ffd988', edge: '#e2ae4e', widths: [2.4, 3.6, 5.5, 8, 12, 19, 32] },
};
/** In pixels. A road is wider than its line: it may reach into the box although the line lies outside. */
const ROAD_MARGIN = 40;
/** In the order in which they are drawn: wider roads cover narrower ones. */
const RANKS = Object.keys(ROAD_STYLES) as Rank[];
const roadWidth = (rank: Rank, zoom: number) => ROAD_STYLES[rank].widths[Math.min(6, Math.max(0, zoom - 12))] ?? 0;

const areas = land.map(({ landUse, outline }) => ({ ...shapeOf(outline, true), colour: COLOURS[landUse] }));
const roads = streets.map(({ line, rank }) => ({ ...shapeOf(line), rank }));

/**
 * Draws the part of the map in the box, which is in pixels at `BASE_ZOOM`. `scale`: the size of such a pixel at the
 * current zoom.
 */
export function drawGround(context: CanvasRenderingContext2D, box: Box, zoom: number, scale: number) {
  const inBox = <Item extends Shape>(shapes: Item[]) =>
    shapes.filter((shape) => overlap(shape.box, box, ROAD_MARGIN / scale));
  context.fillStyle = BACKGROUND;
  context.fillRect(box[0], box[1], box[2] - box[0], box[3] - box[1]);
  for (const { path, colour } of inBox(areas)) {
    context.fillStyle = colour;
    context.fill(path);
  }
  if (zoom >= 16) {
    context.fillStyle = '#e9e5dc';
    context.strokeStyle = '#d8d3c7';
    context.lineWidth = 0.8 / scale;
    for (const block of blocks.filter((block) => overlap(block.box, box))) {
      const houses = block.houses();
      context.fill(houses);
      if (zoom > 16) context.stroke(houses);
    }
  }
  const visibleRoads = inBox(roads);
  context.lineCap = 'round';
  context.lineJoin = 'round';
  for (const rank of RANKS) {
    const width = roadWidth(rank, zoom);
    const shapes = width ? visibleRoads.filter((road) => road.rank === rank) : [];
    for (const [colour, extraWidth] of [
      [ROAD_STYLES[rank].edge, 1.6],
      [ROAD_STYLES[rank].fill, 0],
    ] as const) {
      context.strokeStyle = colour;
      context.lineWidth = (width + extraWidth) / scale;
      for (const { path } of shapes) context.stroke(path);
    }
  }
}
