import { tone } from './colours';
import { roof, wordmark } from './images/signs';
import { at, box, type Picture } from './svg';

/** The systems want pixels here, not points. */
const plain = (size: number, draw: () => string): Picture => ({ width: size, height: size, density: 1, draw });
const centre = (size: number, width: number, shape: string, shapeWidth: number, shapeHeight: number) => {
  const scale = width / shapeWidth;
  return at((size - width) / 2, (size - shapeHeight * scale) / 2, shape, scale);
};

/** The app's icons on the phone, which `app.json` names. */
export const launcher: Record<string, Picture> = {
  icon: plain(1024, () => box(0, 0, 1024, 1024, tone.green) + centre(1024, 720, wordmark(tone.white), 87, 58)),
  // Android cuts its own shape out of the middle two thirds.
  foreground: plain(1024, () => centre(1024, 520, wordmark(tone.white), 87, 58)),
  // Android paints every opaque pixel of a notification's icon in one colour.
  notification: plain(96, () => centre(96, 88, roof(tone.white), 87, 29)),
};
