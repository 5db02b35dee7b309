const SAMPLES_PER_SECOND = 11_025;
/** Samples from the start of one note to the start of the next. */
const SAMPLES_PER_NOTE = Math.round(SAMPLES_PER_SECOND * 0.42);
/** The pitch of the lowest note, in hertz. */
const LOWEST_NOTE = 196;
/** The notes of the tune, in semitones above the lowest one. They sound good in any order. */
const SCALE = [0, 3, 5, 7, 10, 12, 15, 17];
const NOTE_COUNT = 32;

/** The melody, which the tune repeats. Each note still fades out while the next ones begin, as on a guitar. */
function createMelody(seed: number) {
  const samples = new Float32Array(SAMPLES_PER_NOTE * NOTE_COUNT);
  for (let note = 0; note < NOTE_COUNT; note += 1) {
    const semitones = SCALE[(note * (seed % 5) + (note >> 2) * 3) % SCALE.length] as number;
    const radiansPerSample = (2 * Math.PI * LOWEST_NOTE * 2 ** ((semitones + (seed % 4)) / 12)) / SAMPLES_PER_SECOND;
    for (let time = 0; time < SAMPLES_PER_NOTE * 4; time += 1) {
      const index = (note * SAMPLES_PER_NOTE + time) % samples.length;
      const volume = Math.min(1, time / 60) * Math.exp(-time / (SAMPLES_PER_NOTE * 0.9));
      const wave = Math.sin(radiansPerSample * time) + 0.3 * Math.sin(2 * radiansPerSample * time);
      samples[index] = (samples[index] as number) + volume * wave;
    }
  }
  return Int16Array.from(samples, (sample) => sample * 5_000);
}

const HEADER_LENGTH = 44;
/** The header of a WAV file. `dataLength`: the number of bytes that follow the header. */
const createHeader = (dataLength: number) => {
  const view = new DataView(new ArrayBuffer(HEADER_LENGTH));
  const writeText = (offset: number, text: string) => {
    for (const [index, letter] of [...text].entries()) view.setUint8(offset + index, letter.charCodeAt(0));
  };
  writeText(0, 'RIFF');
  view.setUint32(4, HEADER_LENGTH - 8 + dataLength, true); // bytes after this field
  writeText(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true); // plain samples
  view.setUint16(22, 1, true); // one channel
  view.setUint32(24, SAMPLES_PER_SECOND, true);
  view.setUint32(28, SAMPLES_PER_SECOND * 2, true);
  view.setUint16(32, 2, true); // bytes per sample
  view.setUint16(34, 16, true); // bits per sample
  writeText(36, 'data');
  view.setUint32(40, dataLength, true);
  return new Uint8Array(view.buffer);
};

const tunes = new Map<number, Uint8Array<ArrayBuffer>>();

/** A quiet tune of a few minutes as a WAV file. Each seed gives another tune. */
export function tune(seed: number) {
  const cachedTune = tunes.get(seed);
  if (cachedTune) return cachedTune;
  const melody = new Uint8Array(createMelody(seed).buffer);
  const repetitions = 7 + (seed % 6);
  const file = new Uint8Array(HEADER_LENGTH + melody.length * repetitions);
  file.set(createHeader(melody.length * repetitions));
  for (let index = 0; index < repetitions; index += 1) file.set(melody, HEADER_LENGTH + index * melody.length);
  tunes.set(seed, file);
  return file;
}
