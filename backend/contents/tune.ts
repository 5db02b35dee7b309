const SAMPLES_PER_SECOND = 11_025;
/** Samples from one note to the next. */
const STEP = Math.round(SAMPLES_PER_SECOND * 0.42);
/** The notes of the tune, in semitones above the lowest one. They sound well in any order. */
const SCALE = [0, 3, 5, 7, 10, 12, 15, 17];
const NOTES = 32;

/** The melody, which the tune repeats. Plucked notes: each still sounds while the next ones begin. */
function melody(seed: number) {
  const samples = new Float32Array(STEP * NOTES);
  for (let step = 0; step < NOTES; step += 1) {
    const note = SCALE[(step * (seed % 5) + (step >> 2) * 3) % SCALE.length] as number;
    const pitch = (2 * Math.PI * 196 * 2 ** ((note + (seed % 4)) / 12)) / SAMPLES_PER_SECOND;
    for (let time = 0; time < STEP * 4; time += 1) {
      const at = (step * STEP + time) % samples.length;
      const ring = Math.min(1, time / 60) * Math.exp(-time / (STEP * 0.9));
      samples[at] = (samples[at] as number) + ring * (Math.sin(pitch * time) + 0.3 * Math.sin(2 * pitch * time));
    }
  }
  return Int16Array.from(samples, (sample) => sample * 5_000);
}

const header = (bytes: number) => {
  const view = new DataView(new ArrayBuffer(44));
  const text = (at: number, word: string) => {
    for (const [index, letter] of [...word].entries()) view.setUint8(at + index, letter.charCodeAt(0));
  };
  text(0, 'RIFF');
  view.setUint32(4, 36 + bytes, true);
  text(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true); // plain samples
  view.setUint16(22, 1, true); // one channel
  view.setUint32(24, SAMPLES_PER_SECOND, true);
  view.setUint32(28, SAMPLES_PER_SECOND * 2, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  text(36, 'data');
  view.setUint32(40, bytes, true);
  return new Uint8Array(view.buffer);
};

const played = new Map<number, Uint8Array<ArrayBuffer>>();

/** A quiet tune of a few minutes as a WAV file. Each number gives another tune. */
export function tune(seed: number) {
  const known = played.get(seed);
  if (known) return known;
  const once = new Uint8Array(melody(seed).buffer);
  const times = 7 + (seed % 6);
  const file = new Uint8Array(44 + once.length * times);
  file.set(header(once.length * times));
  for (let time = 0; time < times; time += 1) file.set(once, 44 + time * once.length);
  played.set(seed, file);
  return file;
}
