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
  const parts = [Buffer.from('%PDF-1.4\n')];
  const offsets: number[] = [];
  let length = parts[0]?.length ?? 0;
  for (const [index, object] of objects.entries()) {
    const part = Buffer.concat([Buffer.from(`${index + 1} 0 obj\n`), object, Buffer.from('\nendobj\n')]);
    offsets.push(length);
    length += part.length;
    parts.push(part);
  }
  const crossReferences = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  const count = objects.length + 1;
  parts.push(
    Buffer.from(
      `xref\n0 ${count}\n0000000000 65535 f \n${crossReferences}trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${length}\n%%EOF`,
    ),
  );
  return Buffer.concat(parts);
}
