import { BGMType } from '@/core/SoundsType';
import { random } from '../draw/random';
import type { Recording } from '.';
import { HOME, TRACKS, type Track } from './tracks';

/** Enough for what is played, and soon fetched. */
const RATE = 10_000;
const MIDDLE_C = 261.63;
const LOUDEST = 0.5;
/** Of each part of a track. */
const BARS = 8;

type Voice = Track['voice'];

const BASS: Voice = { overtones: [1, 0.5, 0.2], fade: 2 };
const PAD: Voice = { overtones: [1, 0.2], fade: 0.2 };
const PLUCK: Voice = { overtones: [1, 0.3, 0.1], fade: 7 };

export const isTrack = (name: string): boolean => name in BGMType;

export function music(name: string): Recording {
  const track = TRACKS[name] ?? HOME;
  const bar = (4 * 60) / track.pace;
  const tape = new Tape(track.form.length * BARS * bar);
  for (const [i, name] of [...track.form].entries()) {
    const { chords, tune } = track.parts[name];
    const start = i * BARS * bar;
    playTune(tape, track, tune, start, bar / 8);
    for (const [nth, chord] of [...chords].entries()) {
      playChord(tape, track, Number(chord), start + nth * bar, bar);
      playBeat(tape, track, start + nth * bar, bar / 16);
    }
  }
  return { rate: RATE, samples: tape.evenedOut() };
}

/** Takes sounds at any time. What rings on beyond its end is heard at its start, so that it repeats without a seam. */
class Tape {
  private readonly samples: Float32Array;

  constructor(seconds: number) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  add(start: number, sound: Float32Array, loud: number): void {
    const { samples } = this;
    let at = Math.round(start * RATE) % samples.length;
    for (const value of sound) {
      samples[at] += value * loud;
      if (++at === samples.length) at = 0;
    }
  }

  /** As loud as every other track. */
  evenedOut(): Float32Array {
    const peak = this.samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
    return this.samples.map((value) => (value / peak) * LOUDEST);
  }
}

function playTune(tape: Tape, track: Track, tune: string, start: number, eighth: number): void {
  for (const { 0: note, index } of tune.replaceAll(' ', '').matchAll(/\w\.*/g)) {
    const pitch = pitchOf(track, Number.parseInt(note[0], 16));
    tape.add(start + index * eighth, ring(track.voice, pitch, note.length * eighth + 0.2), 0.13);
  }
}

function playChord(tape: Tape, track: Track, root: number, start: number, bar: number): void {
  const notes = [0, 2, 4, 7].map((step) => pitchOf(track, root + step) / 2);
  for (const pitch of notes.slice(0, 3)) tape.add(start, ring(PAD, pitch, bar + 0.1, 0.3), 0.035);
  for (const half of [0, 0.5]) tape.add(start + half * bar, ring(BASS, notes[0] / 2, bar / 2), 0.14);
  for (const [i, nth] of [...track.figure].entries()) {
    if (nth !== '.') tape.add(start + (i / 8) * bar, ring(PLUCK, notes[Number(nth) - 1], 0.4), 0.07);
  }
}

function playBeat(tape: Tape, { beat }: Track, start: number, sixteenth: number): void {
  for (const [i, rhythm] of beat?.entries() ?? []) {
    const { sound, loud } = DRUMS[i];
    for (const { index } of rhythm.matchAll(/x/g)) tape.add(start + index * sixteenth, sound, loud);
  }
}

/** The pitch of a step of the scale, the first being 1. */
function pitchOf({ key, scale }: Track, step: number): number {
  const octave = Math.floor((step - 1) / scale.length);
  return MIDDLE_C * 2 ** (octave + (key + scale[(step - 1) % scale.length]) / 12);
}

/** A note that swells, dies away, and is damped at its end. */
function ring({ overtones, fade }: Voice, pitch: number, seconds: number, swell = 0.01): Float32Array {
  const sound = new Float32Array(Math.round(seconds * RATE));
  for (const [i, share] of overtones.entries()) {
    const turn = (2 * Math.PI * pitch * (i + 1)) / RATE;
    // What is too high would come out as another note.
    if (turn > 3) break;
    // Each value of a sine follows from the two before it.
    const twice = 2 * Math.cos(turn);
    let before = -Math.sin(turn) * share;
    let now = 0;
    for (let t = 0; t < sound.length; t++) {
      sound[t] += now;
      const next = twice * now - before;
      before = now;
      now = next;
    }
  }
  const less = Math.exp(-fade / RATE);
  let level = 1;
  for (let t = 0; t < sound.length; t++) {
    sound[t] *= level * Math.min(1, t / (swell * RATE), (sound.length - t) / (0.05 * RATE));
    level *= less;
  }
  return sound;
}

function struck(seconds: number, wave: (t: number, rush: number) => number): Float32Array {
  const r = random('drum');
  return new Float32Array(Math.round(seconds * RATE)).map((_, i) => wave(i / RATE, r() * 2 - 1));
}

/** Drum, snare and hiss. */
const DRUMS = [
  {
    sound: struck(0.25, (t) => Math.sin(2 * Math.PI * (50 * t - 4 * Math.exp(-t * 30))) * Math.exp(-t * 14)),
    loud: 0.34,
  },
  { sound: struck(0.2, (t, rush) => (rush + Math.sin(2 * Math.PI * 190 * t)) * Math.exp(-t * 22)), loud: 0.1 },
  { sound: struck(0.06, (t, rush) => rush * Math.exp(-t * 70)), loud: 0.06 },
];
