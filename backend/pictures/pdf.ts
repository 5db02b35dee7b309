import { deflateSync } from 'node:zlib';
import { pixelsOf } from '@/assets/drawing/render';
import type { Picture } from '@/assets/drawing/svg';

/** The picture as a PDF file of one page. */
export async function drawPdf(picture: Picture) {
  const { width, height, pixels } = await pixelsOf(picture);
  // The fourth byte of each pixel, its opacity, is left out.
  const colours = deflateSync(pixels.filter((_, index) => index % 4 !== 3));
  /** Draws the image over the whole page. */
  const pageContent = Buffer.from(`${picture.width} 0 0 ${picture.height} 0 0 cm /Picture Do`);
  /** A PDF stream object with its dictionary. */
  const stream = (entries: string, data: Buffer) =>
    Buffer.concat([Buffer.from(`<< ${entries} /Length ${data.length} >>\nstream\n`), data, Buffer.from('\nendstream')]);
  const objects = [
    Buffer.from('<< /Type /Catalog /Pages 2 0 R >>'),
    Buffer.from('<< /Type /Pages /Kids [3 0 R] /Count 1 >>'),
    Buffer.from(
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${picture.width} ${picture.height}] /Resources << /XObject << /Picture 4 0 R >> >> /Contents 5 0 R >>`,
    ),
    stream(
      `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /FlateDecode`,
      colours,
    ),
    stream('', pageContent),
  ];
  let file = Buffer.from('%PDF-1.4\n');
  // A PDF ends with a table of the places where its objects begin. The first entry is the same in every file.
  const table = ['0000000000 65535 f \n'];
  for (const [index, object] of objects.entries()) {
    table.push(`${String(file.length).padStart(10, '0')} 00000 n \n`);
    file = Buffer.concat([file, Buffer.from(`${index + 1} 0 obj\n`), object, Buffer.from('\nendobj\n')]);
  }
  const end = `xref\n0 ${table.length}\n${table.join('')}trailer\n<< /Size ${table.length} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF`;
  return Buffer.concat([file, Buffer.from(end)]);
}
