import { effect } from './effects';
import { isTrack, music } from './music';

/** A sound as it is played: so many values between -1 and 1 a second. */
export interface Recording {
  rate: number;
  samples: Float32Array;
}

/** Music takes a while to make. */
const made = new Map<string, Uint8Array>();

/** A sound for that name as a WAV file. */
export function drawSound(name: string): Uint8Array {
  const file = made.get(name) ?? wav(isTrack(name) ? music(name) : effect(name));
  made.set(name, file);
  return file;
}

/** With eight bits a value, which stand closer together the softer it is (mu-law): half as much to fetch. */
function wav({ rate, samples }: Recording): Uint8Array {
  const head = Buffer.alloc(58);
  head.write('RIFF', 0);
  head.writeUInt32LE(50 + samples.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(18, 16);
  head.writeUInt16LE(7, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.write('fact', 38);
  head.writeUInt32LE(4, 42);
  head.writeUInt32LE(samples.length, 46);
  head.write('data', 50);
  head.writeUInt32LE(samples.length, 54);
  const file = new Uint8Array(head.length + samples.length);
  file.set(head);
  for (let i = 0; i < samples.length; i++) file[head.length + i] = muLaw(samples[i]);
  return file;
}

function muLaw(value: number): number {
  const size = Math.min(32_635, Math.abs(value) * 32_767) + 132;
  const exponent = Math.floor(Math.log2(size)) - 7;
  const mantissa = (size >> (exponent + 3)) & 15;
  return ~((value < 0 ? 128 : 0) | (exponent << 4) | mantissa) & 255;
}
