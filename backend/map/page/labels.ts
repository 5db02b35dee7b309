import type { Coords } from 'leaflet';
import { type LabelStyle, landmarks, type MapName, optionalNames } from './names';
import { BASE_ZOOM, type Box, overlap, type Pixel } from './pixels';

/** A name with its position and size, in pixels of the current zoom. */
type Label = MapName & { position: Pixel; width: number; box: Box };

const FONT = 'Pretendard, "Apple SD Gothic Neo", "Noto Sans KR", sans-serif';
const fontOf = ({ weight, size }: LabelStyle) => `${weight} ${size}px ${FONT}`;

const measuringContext = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
const widths = new Map<string, number>();
function widthOf({ text, style }: MapName) {
  const key = `${style.size}${text}`;
  const cachedWidth = widths.get(key);
  if (cachedWidth !== undefined) return cachedWidth;
  measuringContext.font = fontOf(style);
  const { width } = measuringContext.measureText(text);
  widths.set(key, width);
  return width;
}

/** The least distance between two labels with the same name, in pixels. */
const REPEAT_DISTANCE = 420;
const DOT_WIDTH = 15;
/** The space that stays free around a label, in pixels. */
const MARGIN = 3;

function labelOf(name: MapName, position: Pixel): Label {
  const width = widthOf(name) + (name.dots?.length ?? 0) * DOT_WIDTH;
  const { angle = 0, style } = name;
  const [cos, sin] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
  const [halfWidth, halfHeight] = [
    (width * cos + style.size * sin) / 2 + MARGIN,
    (width * sin + style.size * cos) / 2 + MARGIN,
  ];
  return {
    ...name,
    position,
    width,
    box: [position[0] - halfWidth, position[1] - halfHeight, position[0] + halfWidth, position[1] + halfHeight],
  };
}

/** Creates labels for the names that have room beside `otherLabels` and within `bounds`. */
function placeLabels(names: readonly MapName[], zoom: number, otherLabels: readonly Label[], bounds?: Box): Label[] {
  const scale = 2 ** (zoom - BASE_ZOOM);
  const newLabels: Label[] = [];
  const lastPositions = new Map<string, Pixel>();
  for (const name of names) {
    const { style, text, pixel } = name;
    const [x, y] = [pixel[0] * scale, pixel[1] * scale];
    if (zoom < style.from || zoom > style.to) continue;
    if (bounds && (x < bounds[0] || y < bounds[1] || x > bounds[2] || y > bounds[3])) continue;
    const previous = lastPositions.get(text);
    if (previous && Math.hypot(previous[0] - x, previous[1] - y) < REPEAT_DISTANCE) continue;
    const label = labelOf(name, [x, y]);
    const isCut = bounds && !contains(bounds, label.box);
    if (isCut || [...otherLabels, ...newLabels].some((other) => overlap(other.box, label.box))) continue;
    lastPositions.set(text, [x, y]);
    newLabels.push(label);
  }
  return newLabels;
}
const contains = (box: Box, inner: Box) =>
  inner[0] > box[0] && inner[1] > box[1] && inner[2] < box[2] && inner[3] < box[3];

const cachedLabels = new Map<string, Label[]>();
/** Labels are created once for each key, so that neighbouring tiles draw the same ones. */
function getLabels(key: string, createLabels: () => Label[]) {
  const labels = cachedLabels.get(key) ?? createLabels();
  cachedLabels.set(key, labels);
  return labels;
}

/** Labels are created for a square of eight by eight tiles at a time. Only those of landmarks may cross its border. */
const TILES_PER_SQUARE = 8;
function labelsOn({ x, y, z }: Coords, [left, top, right, bottom]: Box) {
  const [column, row] = [x % TILES_PER_SQUARE, y % TILES_PER_SQUARE];
  const [width, height] = [right - left, bottom - top];
  const [west, north] = [left - column * width, top - row * height];
  const square: Box = [west, north, west + TILES_PER_SQUARE * width, north + TILES_PER_SQUARE * height];
  const landmarkLabels = getLabels(`${z}`, () => placeLabels(landmarks, z, []));
  const squareLabels = getLabels(`${z} ${x - column} ${y - row}`, () =>
    placeLabels(
      optionalNames,
      z,
      landmarkLabels.filter((label) => overlap(label.box, square)),
      square,
    ),
  );
  return [...landmarkLabels, ...squareLabels].filter((label) => overlap(label.box, [left, top, right, bottom]));
}

function drawDot(
  context: CanvasRenderingContext2D,
  x: number,
  { colour, letter }: { colour: string; letter?: string },
) {
  context.beginPath();
  context.arc(x, 0, letter ? 6.5 : 4, 0, 2 * Math.PI);
  context.fillStyle = colour;
  context.stroke();
  context.fill();
  if (!letter) return;
  context.font = `700 9px ${FONT}`;
  context.fillStyle = '#fff';
  context.fillText(letter, x, 0.5);
}

/** Draws the labels that reach into a tile. `box`: the tile, in pixels of its zoom. */
export function drawLabels(context: CanvasRenderingContext2D, tile: Coords, box: Box) {
  context.textBaseline = 'middle';
  context.textAlign = 'center';
  context.lineJoin = 'round';
  context.strokeStyle = 'rgba(255, 255, 255, 0.92)';
  context.lineWidth = 3;
  for (const { text, style, position, width, angle = 0, dots = [] } of labelsOn(tile, box)) {
    context.save();
    context.translate(...(position as [number, number]));
    context.rotate(angle);
    for (const [index, dotStyle] of dots.entries()) drawDot(context, (index + 0.5) * DOT_WIDTH - width / 2, dotStyle);
    context.font = fontOf(style);
    context.fillStyle = style.colour;
    context.strokeText(text, (dots.length * DOT_WIDTH) / 2, 0.5);
    context.fillText(text, (dots.length * DOT_WIDTH) / 2, 0.5);
    context.restore();
  }
}
