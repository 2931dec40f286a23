import { between, random } from '../draw/random';
import type { Recording } from '.';

const RATE = 16_000;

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

/** One note after the other, `pause` seconds apart. */
const run =
  (notes: readonly number[], pause: number, fade: number, loud: number): Wave =>
  (t) =>
    notes.reduce((sum, pitch, i) => sum + loud * ping(pitch, t, i * pause, fade), 0);

/** Comes nearer for so many seconds, two octaves up. */
function rise(seconds: number): Wave {
  const rush = noise();
  return (t) => {
    const done = t / seconds;
    const waves = (110 * seconds * 4 ** done) / Math.log(4);
    const loud = done ** 2 * Math.min(1, (seconds - t) * 12);
    return loud * (0.12 * rush() + 0.2 * tone(1, waves) + 0.12 * tone(1.5, waves));
  };
}

function strike(fade: number): Wave {
  const rush = noise();
  return (t) => (0.4 * rush() + 0.5 * tone(90 - 60 * t, t)) * Math.exp(-t * fade);
}

/** Names of files, how many seconds they last, and what is heard. */
const EFFECTS: readonly (readonly [names: RegExp, seconds: number, make: (name: string) => Wave])[] = [
  [
    /^battle_victiory$/,
    2.2,
    () => {
      const call = run([523, 523, 784, 1047], 0.16, 3, 0.2);
      const chord = run([523, 659, 784], 0, 1.8, 0.14);
      return (t) => call(t) + chord(t - 0.48);
    },
  ],
  [/^battle_defeat$/, 2, () => run([330, 311, 262, 196], 0.3, 2.6, 0.26)],
  // Small gains: after a defeat, too, several in a moment, or together with a fanfare.
  [
    /^(battle_item_reward|battle_exp_up|mission_rewardget|task_success|ui_idle_mon_reward)$/,
    0.4,
    () => run([880, 1175], 0.07, 14, 0.12),
  ],
  [/^bgm_recruit_front/, 3.3, () => rise(3.3)],
  [
    /^bgm_recruit_sr$/,
    1.2,
    () => {
      const [blow, bells] = [strike(9), run([784, 1175, 1568], 0.04, 5, 0.16)];
      return (t) => 0.6 * blow(t) + bells(t);
    },
  ],
  [
    /^battle_skill_big$/,
    1,
    () => {
      const [near, blow] = [rise(0.45), strike(9)];
      return (t) => (t < 0.45 ? near(t) : 0.7 * blow(t - 0.45));
    },
  ],
  [/^tradeClock$/, 1, () => run([988, 784], 0.3, 6, 0.25)],
  [/award|reward|success$|up$|upgrade$|open$|unlock|balance/i, 0.9, () => run([523, 659, 784, 1047], 0.08, 6, 0.25)],
  [/fail$/, 0.35, () => run([196, 185], 0.1, 12, 0.35)],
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
  [/(blast|hit|death)$/, 0.5, () => strike(11)],
  [/jump$/i, 0.06, () => (t) => 0.25 * ping(1400, t, 0, 70)],
  [
    /./,
    0.14,
    (name) => (t) => 0.3 * ping(760 + between(-160, 240, random(name)), t, 0, 34) + 0.12 * ping(2300, t, 0, 60),
  ],
];

export function effect(name: string): Recording {
  const [, seconds, make] = EFFECTS.find(([names]) => names.test(name))!;
  const wave = make(name);
  const samples = new Float32Array(Math.floor(seconds * RATE));
  for (let i = 0; i < samples.length; i++) samples[i] = wave(i / RATE);
  return { rate: RATE, samples };
}
