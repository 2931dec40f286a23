import { between, random } from './draw/random';

const RATE = 16000;

/** One moment of a sound, between -1 and 1, `t` seconds after its start. */
type Wave = (t: number) => number;

const tone = (frequency: number, t: number) => Math.sin(2 * Math.PI * frequency * t);
/** Struck at `start`, then dying away. */
const ping = (frequency: number, t: number, start: number, fade: number) =>
  t < start ? 0 : Math.min(1, (t - start) * 200) * Math.exp(-(t - start) * fade) * tone(frequency, t - start);
const noise = () => {
  const r = random('noise');
  return () => r() * 2 - 1;
};

const MUSIC = 20;

/** Four slow chords that end where they begin. */
function music(name: string): Wave {
  const r = random(`music ${name}`);
  const base = 55 * 2 ** (Math.floor(between(0, 5, r)) / 12);
  const chords = [
    [0, 7, 15],
    [-4, 8, 12],
    [3, 10, 19],
    [-2, 5, 14],
  ].map((notes) =>
    // Whole numbers of waves in the loop leave no click at its seam.
    notes.map((note) => Math.round(base * 2 * 2 ** (note / 12) * MUSIC) / MUSIC),
  );
  const long = MUSIC / chords.length;
  return (t) => {
    let sum = 0;
    for (const [i, notes] of chords.entries()) {
      const away = Math.abs(((t - i * long + MUSIC * 1.5) % MUSIC) - MUSIC / 2);
      if (away >= long) continue;
      const loud = Math.cos((away / long) * (Math.PI / 2)) ** 2;
      for (const note of notes) sum += loud * (tone(note, t) + 0.3 * tone(note * 2, t));
    }
    return sum * 0.12;
  };
}

/** Words of a sound's name, how long it is and what is heard. */
const SOUNDS: readonly (readonly [words: RegExp, seconds: number, make: (name: string) => Wave])[] = [
  [/bgm|music|main|city/, MUSIC, music],
  [
    /reward|get|succ|win|up$|gift|open|unlock|victory/,
    0.9,
    () => (t) => [523, 659, 784, 1047].reduce((sum, f, i) => sum + 0.25 * ping(f, t, i * 0.08, 6), 0),
  ],
  [/err|fail|lose|lock|deny/, 0.35, () => (t) => 0.35 * (ping(196, t, 0, 12) + ping(185, t, 0.1, 12))],
  // These come several times a second.
  [
    /shot$/,
    0.2,
    () => {
      const rush = noise();
      return (t) => (0.2 * rush() + 0.25 * tone(170 - 500 * t, t)) * Math.exp(-t * 26);
    },
  ],
  [
    /cut$/,
    0.25,
    () => {
      const rush = noise();
      return (t) => 0.16 * rush() * Math.exp(-t * 30) + 0.09 * (ping(1870, t, 0, 20) + ping(2690, t, 0.01, 24));
    },
  ],
  [
    /hit|boom|explo|bomb|blast|attack|shoot|die|death|gun|fire/,
    0.5,
    () => {
      const rush = noise();
      return (t) => (0.4 * rush() + 0.5 * tone(90 - 60 * t, t)) * Math.exp(-t * 11);
    },
  ],
  [/num|count|jump|tick/, 0.06, () => (t) => 0.25 * ping(1400, t, 0, 70)],
  [
    /./,
    0.14,
    (name) => (t) => 0.3 * ping(760 + between(-160, 240, random(name)), t, 0, 34) + 0.12 * ping(2300, t, 0, 60),
  ],
];

/** Music takes a while to make. */
const made = new Map<string, Uint8Array>();

/** A sound for that name as a WAV file. */
export function drawSound(name: string): Uint8Array {
  const file = made.get(name) ?? record(name);
  made.set(name, file);
  return file;
}

function record(name: string): Uint8Array {
  const [, seconds, make] = SOUNDS.find(([words]) => words.test(name.toLowerCase()))!;
  const wave = make(name);
  const count = Math.floor(seconds * RATE);
  const file = Buffer.alloc(44 + count * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + count * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(count * 2, 40);
  for (let i = 0; i < count; i++) file.writeInt16LE(Math.max(-1, Math.min(1, wave(i / RATE))) * 32767, 44 + i * 2);
  return file;
}
