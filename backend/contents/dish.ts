import { hues } from '@/assets/drawing/colours';
import { render } from '@/assets/drawing/render';
import { circle, emblemAt, picture, rect } from '@/assets/drawing/svg';
import { episodes } from './episodes';

const dishNames = new Set(episodes.flatMap(({ places = [] }) => places.flatMap((place) => place.dishes ?? [])));

const TABLECLOTH_COLOURS = ['amber', 'teal', 'rose', 'blue', 'green'] as const;

/** The "photo" of a dish; undefined if no place in an episode serves it. */
export async function drawDish(name: string) {
  if (!dishNames.has(name)) return undefined;
  const colour = TABLECLOTH_COLOURS[name.length % TABLECLOTH_COLOURS.length] ?? 'amber';
  const drawing = picture(240, 240, () =>
    [rect(0, 0, 240, 240, hues[colour][0]), circle(120, 124, 92, '#FFFFFF'), emblemAt(name, 54, 58, 132)].join(''),
  );
  return new Uint8Array(await render(drawing));
}
