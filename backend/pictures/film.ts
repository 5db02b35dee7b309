import { createH264MP4Encoder } from 'h264-mp4-encoder';
import { car } from '@/assets/drawing/car/car';
import { pixelsOf, render } from '@/assets/drawing/render';
import { ridge } from '@/assets/drawing/scenery';
import { circle, picture, rect, stroke, translate, verticalGradient } from '@/assets/drawing/svg';

const [WIDTH, HEIGHT, GROUND] = [376, 600, 440];
const FRAMES = 36;

/** Points after which the outline of the hills repeats. */
const HILLS = 380;
/** Hills that come in on the right as they leave on the left. */
function passing(gone: number, y: number, colour: string) {
  const hills = ridge(WIDTH, y, colour);
  const left = (gone % 1) * HILLS;
  return translate(-left, 0, hills) + translate(HILLS - left, 0, hills);
}

/** A moment of the drive through the hills, from 0 to 1. At 1 all looks as at 0 again. */
const scene = (moment: number, offRoader: string) =>
  picture(
    WIDTH,
    HEIGHT,
    () =>
      [
        verticalGradient('dusk', WIDTH, HEIGHT, '#1F2B2A', '#8C8A6C'),
        circle(84, 262, 22, '#F4E3B2', 'opacity=".9"'),
        passing(moment, GROUND - 140, '#4C5B52'),
        passing(moment * 2, GROUND - 60, '#66735C'),
        rect(0, GROUND - 34, WIDTH, HEIGHT, '#3F3D30'),
        stroke(`M${-((moment * 9) % 1) * 60} ${GROUND + 34}h${WIDTH + 60}`, '#7D785F', 4, 'stroke-dasharray="24 36"'),
        translate(0, Math.sin(moment * Math.PI * 8) * 1.6, offRoader),
      ].join(''),
    2,
  );

/** Three seconds that loop without a jump. */
export async function drawFilm() {
  const body = car({ length: 320, colour: '#ECEBE6', body: 'offRoader', angle: -68 });
  // The car costs most of the time and stays the same.
  const still = await render(picture(WIDTH, HEIGHT, () => translate(WIDTH / 2, GROUND + 12, body), 2));
  const offRoader = `<image width="${WIDTH}" height="${HEIGHT}" href="data:image/png;base64,${still.toString('base64')}"/>`;
  const encoder = await createH264MP4Encoder();
  for (let frame = 0; frame < FRAMES; frame += 1) {
    const { width, height, pixels } = await pixelsOf(scene(frame / FRAMES, offRoader));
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
