import type { AnimationFile, BoneKeys, Curve } from '@/engine/skeleton/data';
import { n } from '../draw/svg';
import type { Figure, Side } from '../mecha/figure';
import { bend, type Step } from '../mecha/legs';

/** How a mecha differs from standing at rest. Lengths are in its own units, turns in degrees counter-clockwise. */
export interface Pose {
  /** Moves the body; the feet stay where they stand. */
  x?: number;
  y?: number;
  /** Below 0 it bows forward. */
  lean?: number;
  head?: number;
  arm?: number;
  elbow?: number;
  weapon?: number;
  farArm?: number;
  farElbow?: number;
  /** Moves a foot from where it rests. */
  near?: Step;
  far?: Step;
}

export type Frame = readonly [time: number, pose: Pose, curve?: Curve];

const TURNS = [
  ['chest', 'lean'],
  ['head', 'head'],
  ['nearArm', 'arm'],
  ['nearElbow', 'elbow'],
  ['weapon', 'weapon'],
  ['farArm', 'farArm'],
  ['farElbow', 'farElbow'],
] as const;

/** Bone keys that take the figure through the poses. */
export function move(figure: Figure, frames: readonly Frame[]): NonNullable<AnimationFile['bones']> {
  const bones: Record<string, BoneKeys> = {};
  const turn = (bone: string, time: number, degrees: number, curve: Curve) => {
    bones[bone] ??= {};
    bones[bone].rotate ??= [];
    bones[bone].rotate.push([time, n(degrees), curve]);
  };
  for (const [time, pose, curve = 'smooth'] of frames) {
    bones.body ??= { translate: [] };
    bones.body.translate!.push([time, pose.x ?? 0, pose.y ?? 0, curve]);
    for (const [bone, key] of TURNS) turn(bone, time, pose[key] ?? 0, curve);
    for (const side of ['near', 'far'] as const) {
      const leg = legTurns(figure, side, pose);
      turn(`${side}Thigh`, time, leg[0], curve);
      turn(`${side}Shin`, time, leg[1], curve);
      turn(`${side}Foot`, time, leg[2], curve);
    }
  }
  return Object.fromEntries(
    Object.entries(bones).filter(([, keys]) => !keys.rotate?.every(([, turned]) => turned === 0)),
  );
}

function legTurns(figure: Figure, side: Side, pose: Pose): [number, number, number] {
  const leg = figure.legs[side];
  const foot = figure.feet[side];
  const step = pose[side];
  const rest = bend(leg, foot);
  const bent = bend(leg, { x: foot.x + (step?.x ?? 0), y: foot.y + (step?.y ?? 0), turn: step?.turn }, pose.x, pose.y);
  return [bent[0] - rest[0], bent[1] - rest[1], bent[2] - rest[2]];
}
