import { createH264MP4Encoder } from 'h264-mp4-encoder';
import { car } from '@/assets/drawing/car/car';
import { pixelsOf, render } from '@/assets/drawing/render';
import { ridge } from '@/assets/drawing/scenery';
import { circle, picture, rect, stroke, translate, verticalGradient } from '@/assets/drawing/svg';

const [WIDTH, HEIGHT, GROUND] = [376, 600, 440];
const FRAMES = 36;

/** The width of the hills that `ridge` draws for `WIDTH`: their slopes add up to a little more than that. */
const HILLS_WIDTH = 380;
/** Hills that move to the left, with the same hills behind them. At `progress` 0, 1 and 2 they look the same. */
function movingHills(progress: number, y: number, colour: string) {
  const hills = ridge(WIDTH, y, colour);
  const shift = (progress % 1) * HILLS_WIDTH;
  return translate(-shift, 0, hills) + translate(HILLS_WIDTH - shift, 0, hills);
}

/** A frame of the drive through the hills. `progress` runs from 0 to 1, where everything looks as at 0 again. */
const frameAt = (progress: number, offRoader: string) =>
  picture(
    WIDTH,
    HEIGHT,
    () =>
      [
        verticalGradient('dusk', WIDTH, HEIGHT, '#1F2B2A', '#8C8A6C'),
        circle(84, 262, 22, '#F4E3B2', 'opacity=".9"'),
        movingHills(progress, GROUND - 140, '#4C5B52'),
        movingHills(progress * 2, GROUND - 60, '#66735C'),
        rect(0, GROUND - 34, WIDTH, HEIGHT, '#3F3D30'),
        stroke(`M${-((progress * 9) % 1) * 60} ${GROUND + 34}h${WIDTH + 60}`, '#7D785F', 4, 'stroke-dasharray="24 36"'),
        translate(0, Math.sin(progress * Math.PI * 8) * 1.6, offRoader),
      ].join(''),
    2,
  );

/** A film of three seconds that can be repeated without a visible jump. */
export async function drawFilm() {
  const body = car({ length: 320, colour: '#ECEBE6', body: 'offRoader', angle: -68 });
  // Drawing the car takes most of the time, and it looks the same in all frames.
  const carPicture = await render(picture(WIDTH, HEIGHT, () => translate(WIDTH / 2, GROUND + 12, body), 2));
  const offRoader = `<image width="${WIDTH}" height="${HEIGHT}" href="data:image/png;base64,${carPicture.toString('base64')}"/>`;
  const encoder = await createH264MP4Encoder();
  for (let frame = 0; frame < FRAMES; frame += 1) {
    const { width, height, pixels } = await pixelsOf(frameAt(frame / FRAMES, offRoader));
    if (frame === 0) {
      Object.assign(encoder, { width, height, frameRate: 12, quantizationParameter: 30 });
      encoder.initialize();
    }
    encoder.addFrameRgba(pixels);
  }
  encoder.finalize();
  const file = encoder.FS.readFile(encoder.outputFilename);
  encoder.delete();
  return file;
}
