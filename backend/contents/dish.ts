import { hues } from '@/assets/drawing/colours';
import { render } from '@/assets/drawing/render';
import { box, picture, spot, thing } from '@/assets/drawing/svg';
import { episodes } from './episodes';

const dishes = new Set(episodes.flatMap(({ places = [] }) => places.flatMap((place) => place.dishes ?? [])));

const tablecloths = ['amber', 'teal', 'rose', 'blue', 'green'] as const;

/** The photo of a dish; nothing when no restaurant serves it. */
export async function dish(name: string) {
  if (!dishes.has(name)) return undefined;
  const colour = tablecloths[name.length % tablecloths.length] ?? 'amber';
  const drawing = picture(240, 240, () =>
    [box(0, 0, 240, 240, hues[colour][0]), spot(120, 124, 92, '#FFFFFF'), thing(name, 54, 58, 132)].join(''),
  );
  return new Uint8Array(await render(drawing));
}
