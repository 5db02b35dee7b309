import { tone } from './colours';
import { roof, wordmark } from './images/signs';
import { type Picture, rect, translate } from './svg';

/** Android and iOS want these sizes in pixels, not points. */
const pixelPicture = (size: number, draw: () => string): Picture => ({ width: size, height: size, density: 1, draw });
const centred = (size: number, width: number, shape: string, shapeWidth: number, shapeHeight: number) => {
  const scale = width / shapeWidth;
  return translate((size - width) / 2, (size - shapeHeight * scale) / 2, shape, scale);
};

/** The app's icons on the phone, which `app.json` names. */
export const launcher: Record<string, Picture> = {
  icon: pixelPicture(1024, () => rect(0, 0, 1024, 1024, tone.green) + centred(1024, 720, wordmark(tone.white), 87, 58)),
  // Android cuts the icon's shape out of the middle two thirds.
  foreground: pixelPicture(1024, () => centred(1024, 520, wordmark(tone.white), 87, 58)),
  // Android paints every opaque pixel of a notification's icon in one colour.
  notification: pixelPicture(96, () => centred(96, 88, roof(tone.white), 87, 29)),
};
