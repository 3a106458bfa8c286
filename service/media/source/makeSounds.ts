/**
 * Creates the songs and videos of the local service: `npx tsx service/media/source/makeSounds.ts`. Needs ffmpeg. Run this
 * script only if you want to change the files, because they are part of the repository.
 */
import { execFileSync } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const RATE = 22050;
const MEDIA = join(__dirname, '..');

interface Tune {
  name: string;
  /** In beats per minute. */
  tempo: number;
  /** The first note of the scale (the tonic), in semitones above the note A2. */
  key: number;
  /**
   * One chord for each bar, for example "9m". The number is the distance from `key` to the root of the chord, in semitones.
   * "m" means a minor chord.
   */
  chords: string[];
  /** One number for each eighth note: an index in `scale`, or 9 for a rest. */
  melody: number[];
  /**
   * In semitones above `key`. An index past the end wraps to the start without going up an octave:
   * 7 in a scale of seven notes gives the first note again.
   */
  scale: number[];
  drums: boolean;
  /**
   * Makes the strings of the chords fade faster. Bass and melody don't change.
   */
  soft?: boolean;
}

const MAJOR = [0, 2, 4, 5, 7, 9, 11];
const MINOR = [0, 2, 3, 5, 7, 8, 10];
const PELOG = [0, 1, 3, 7, 8, 12, 13];

const TUNES: Tune[] = [
  {
    name: '01-lampu-kota',
    tempo: 104,
    key: 3,
    chords: ['0', '9m', '5', '7'],
    melody: [4, 9, 5, 4, 2, 9, 4, 9, 2, 1, 0, 9, 1, 2, 4, 9],
    scale: MAJOR,
    drums: true,
  },
  {
    name: '02-hujan-di-stasiun',
    tempo: 78,
    key: 0,
    chords: ['0m', '8', '3', '10'],
    melody: [2, 9, 9, 4, 3, 9, 2, 9, 1, 9, 2, 9, 0, 9, 9, 9],
    scale: MINOR,
    drums: false,
    soft: true,
  },
  {
    name: '03-kopi-terakhir',
    tempo: 118,
    key: 7,
    chords: ['0', '0', '5', '0', '7', '5'],
    melody: [0, 2, 3, 4, 9, 4, 3, 2, 0, 9, 2, 0, 9, 9, 4, 6],
    scale: [0, 3, 5, 6, 7, 10, 12],
    drums: true,
  },
  {
    name: '04-angin-laut',
    tempo: 92,
    key: 5,
    chords: ['0', '0', '1', '0'],
    melody: [0, 2, 3, 2, 4, 3, 2, 0, 3, 4, 5, 4, 3, 9, 2, 9],
    scale: PELOG,
    drums: false,
  },
  {
    name: '05-kereta-malam',
    tempo: 126,
    key: 2,
    chords: ['0m', '5m', '10', '3'],
    melody: [0, 9, 0, 2, 4, 9, 3, 2, 4, 9, 4, 6, 5, 4, 3, 9],
    scale: MINOR,
    drums: true,
  },
  {
    name: '06-senandung-hulu',
    tempo: 70,
    key: 8,
    chords: ['0', '5', '0', '7'],
    melody: [4, 9, 9, 5, 4, 9, 2, 9, 0, 9, 9, 1, 2, 9, 9, 9],
    scale: MAJOR,
    drums: false,
    soft: true,
  },
  {
    name: '07-nyala',
    tempo: 136,
    key: 4,
    chords: ['9m', '5', '0', '7'],
    melody: [5, 5, 9, 4, 5, 9, 7, 9, 4, 4, 9, 2, 4, 9, 1, 9],
    scale: MAJOR,
    drums: true,
  },
  {
    name: '08-jalan-pulang',
    tempo: 88,
    key: 10,
    chords: ['0', '4m', '5', '7', '0', '9m', '2m', '7'],
    melody: [2, 9, 4, 9, 6, 5, 4, 9, 3, 9, 2, 9, 1, 2, 0, 9],
    scale: MAJOR,
    drums: true,
    soft: true,
  },
];
const SECONDS = 24;

/**
 * Converts semitones above A2 (110 Hz) to a frequency. Each 12 semitones double it, so 12 gives
 * 220 Hz.
 */
const pitch = (semitones: number): number => 110 * 2 ** (semitones / 12);

/**
 * Returns noise between -1 and 1. The same arguments always give the same value, so this script creates identical files each
 * time.
 */
function noise(index: number, seed: number): number {
  // Subtracting the floor leaves a fraction from 0 to 1, for negative values too. The next line
  // stretches it to the range from -1 to 1.
  const value = Math.sin(index * 12.9898 + seed * 78.233) * 43758.5453;
  return (value - Math.floor(value)) * 2 - 1;
}

/** Adds the sound of a plucked string. */
function pluck(out: Float32Array, at: number, frequency: number, length: number, volume: number, damping: number): void {
  // The buffer holds one period of the tone, so its size sets the pitch: 220 Hz needs 22050 / 220,
  // about 100 samples.
  const size = Math.max(2, Math.round(RATE / frequency));
  const string = Float32Array.from({ length: size }, (_, index) => noise(index, size));
  for (let index = 0; index < length * RATE && at + index < out.length; index += 1) {
    const place = index % size;
    const value = string[place] ?? 0;
    out[at + index] = (out[at + index] ?? 0) + value * volume;
    // Averaging each sample with its neighbour smooths the noise a little more in every round, so
    // the tone loses its high frequencies first and then dies away. A `damping` closer to 1 makes
    // it ring longer.
    string[place] = (value + (string[(place + 1) % size] ?? 0)) * 0.5 * damping;
  }
}

/**
 * Adds a drum hit that fades to zero within its length. The fade is squared, so halfway through
 * only a quarter of the volume is left. The kick is a sine wave, and the other two are noise with
 * `at` as the seed, so that hits at different places differ.
 */
function drum(out: Float32Array, at: number, kind: 'kick' | 'snare' | 'hat'): void {
  const length = { kick: 0.22, snare: 0.16, hat: 0.04 }[kind] * RATE;
  for (let index = 0; index < length && at + index < out.length; index += 1) {
    const fade = (1 - index / length) ** 2;
    const sound =
      kind === 'kick'
        ? Math.sin(350 * Math.exp(-index / 900) * 0.06 * Math.sqrt(index)) * 0.5
        : noise(index, at) * (kind === 'snare' ? 0.2 : 0.06);
    out[at + index] = (out[at + index] ?? 0) + sound * fade;
  }
}

/**
 * Mixes all instruments of a tune into one buffer, one eighth note at a time. Every sound is added
 * to what is already there, so notes can overlap, and sounds that reach past the end are cut off.
 */
function play({ tempo, key, chords, melody, scale, drums, soft }: Tune): Float32Array {
  const out = new Float32Array(SECONDS * RATE);
  const eighth = (60 / tempo / 2) * RATE;
  const damping = soft ? 0.994 : 0.997;
  for (let step = 0; step * eighth < out.length; step += 1) {
    // Rounded from the exact position each time, so that rounding errors don't add up. At tempo
    // 104, an eighth note is about 6360.6 samples long.
    const at = Math.round(step * eighth);
    // A bar has eight steps. After the last chord, the list begins again.
    const chord = chords[Math.floor(step / 8) % chords.length] ?? '0';
    // `parseInt` ignores the "m": with key 3, the chord "9m" has its root at 12, which is 220 Hz.
    const root = key + Number.parseInt(chord, 10);
    const third = chord.endsWith('m') ? 3 : 4;
    if (step % 8 === 0 || step % 8 === 5) pluck(out, at, pitch(root - 12), 1.2, 0.34, 0.998);
    // Breaks the chord into single notes: root, fifth, octave, and the third above the octave.
    pluck(out, at, pitch(root + [0, 7, 12, 12 + third][step % 4]!), 0.9, 0.16, damping);
    const note = melody[step % melody.length] ?? 9;
    // The melody begins after two bars of accompaniment.
    if (note !== 9 && step >= 16) pluck(out, at, pitch(key + 24 + (scale[note % scale.length] ?? 0)), 1.1, 0.26, 0.998);
    // The drums begin after the first bar, one bar before the melody.
    if (drums && step >= 8) {
      if (step % 8 === 0 || step % 8 === 3) drum(out, at, 'kick');
      if (step % 8 === 4) drum(out, at, 'snare');
      drum(out, at, 'hat');
    }
  }
  // Starting at 0.01 prevents a division by zero if the buffer is silent.
  const peak = out.reduce((most, value) => Math.max(most, Math.abs(value)), 0.01);
  // Scales the loudest sample to 0.85, which also keeps the values in the range that `saveWave`
  // needs. The start fades in over 400 samples, about 18 ms, to avoid a click, and the last two
  // seconds fade out.
  return out.map((value, index) => (value / peak) * 0.85 * Math.min(1, index / 400, (out.length - index) / (RATE * 2)));
}

/**
 * Writes a WAV file with one channel and 16 bits per sample: a header of 44 bytes, then two bytes
 * for each sample. The samples must be between -1 and 1, because `writeInt16LE` throws if a number
 * doesn't fit.
 */
function saveWave(file: string, samples: Float32Array): void {
  const data = Buffer.alloc(44 + samples.length * 2);
  data.write('RIFF', 0);
  // The size of everything after this field, so the first 8 of the 44 header bytes don't count.
  data.writeUInt32LE(36 + samples.length * 2, 4);
  data.write('WAVEfmt ', 8);
  data.writeUInt32LE(16, 16);
  data.writeUInt16LE(1, 20);
  data.writeUInt16LE(1, 22);
  data.writeUInt32LE(RATE, 24);
  data.writeUInt32LE(RATE * 2, 28);
  data.writeUInt16LE(2, 32);
  data.writeUInt16LE(16, 34);
  data.write('data', 36);
  data.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((value, index) => data.writeInt16LE(Math.round(value * 32767), 44 + index * 2));
  writeFileSync(file, data);
}

/**
 * Waits until ffmpeg has finished, and throws if it fails, which ends the script. `-y` replaces
 * existing files without asking.
 */
const ffmpeg = (...parameters: string[]): void => {
  execFileSync('ffmpeg', ['-loglevel', 'error', '-y', ...parameters]);
};

/**
 * One video is made for each colour, from the tune at the same index.
 */
const BACKGROUNDS = ['0x3c1a8f', '0xb3173b', '0x053c6b'];

// The songs must be finished before the videos, which read the MP3 files. The WAV file is only an
// intermediate step.
for (const tune of TUNES) {
  const wave = join(MEDIA, `${tune.name}.wav`);
  saveWave(wave, play(tune));
  ffmpeg('-i', wave, '-b:a', '56k', '-map_metadata', '-1', join(MEDIA, 'songs', `${tune.name}.mp3`));
  rmSync(wave);
}
BACKGROUNDS.forEach((colour, index) => {
  const song = join(MEDIA, 'songs', `${TUNES[index]?.name}.mp3`);
  // Draws the sound wave over a plain background. The wave is 200 pixels high in a picture of 360,
  // so an offset of 80 centres it. The background has no end of its own, so `shortest=1` stops the
  // video when the wave ends.
  const picture = `color=${colour}:s=640x360:r=12[back];[0:a]showwaves=s=640x200:mode=cline:scale=sqrt:r=12:colors=white@0.85[wave];[back][wave]overlay=0:80:shortest=1,format=yuv420p[v]`;
  ffmpeg(
    '-t',
    '14',
    '-i',
    song,
    '-filter_complex',
    picture,
    '-map',
    '[v]',
    '-map',
    '0:a',
    '-c:v',
    'libx264',
    '-preset',
    'veryslow',
    '-crf',
    '32',
    '-c:a',
    'aac',
    '-b:a',
    '48k',
    '-movflags',
    '+faststart',
    '-map_metadata',
    '-1',
    join(MEDIA, 'videos', `0${index + 1}.mp4`),
  );
});
