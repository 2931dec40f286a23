/*
 * Builds a jointed standing figure from a unit's id and flattens it into SVG. Colours, plan and
 * variants come from design, and leg turns from bend; figure lays these out as joints and hangs
 * drawn parts on them as limbs. A call to stand walks the joints, turning offsets from a parent
 * into places in figure space, and then writes the limbs there. Both lists depend on their order:
 * a joint must follow its parent, and a later limb covers an earlier one.
 */
import { type Design, design } from './design';
import { bend, type Leg, type Step } from './legs';
import { back, chest, foot, forearm, groundShadow, head, shin, shoulder, thigh, upperArm, waist } from './parts';
import { offhand, turret, weapon } from './weapons';

export type Side = 'near' | 'far';

/** A joint in the space of its parent: y up, degrees counter-clockwise. */
export interface Joint {
  name: string;
  parent: string;
  x: number;
  y: number;
  /**
   * Adds to the turns of the joints above it. A limb that hangs down swings to the right, where
   * the mecha looks, as this grows.
   */
  turn: number;
}

/** One picture on one joint. */
export interface Limb {
  name: string;
  joint: string;
  svg: string;
}

/** A whole mecha, standing: joints after their parents, limbs from back to front. */
export interface Figure {
  joints: Joint[];
  limbs: Limb[];
  /**
   * Not part of what stand returns.
   */
  defs: string;
  height: number;
  light: string;
  legs: Record<Side, Leg>;
  /** Where the feet stand at rest. */
  feet: Record<Side, Step>;
  plan: Design['plan'];
}

/** Angles of the standing figure, by plan: how the weapon is held makes half of the silhouette. */
const HOLD: Record<Design['plan'], { arm: number; elbow: number; weapon: number; farArm: number; farElbow: number }> = {
  vanguard: { arm: -24, elbow: 62, weapon: 18, farArm: 22, farElbow: 52 },
  ranger: { arm: -20, elbow: 78, weapon: 4, farArm: 34, farElbow: 48 },
  bulwark: { arm: -14, elbow: 52, weapon: 24, farArm: 14, farElbow: 56 },
  striker: { arm: -34, elbow: 58, weapon: -12, farArm: 30, farElbow: 60 },
  siege: { arm: -16, elbow: 70, weapon: 2, farArm: 20, farElbow: 40 },
  aegis: { arm: -10, elbow: 76, weapon: 42, farArm: 24, farElbow: 36 },
};

export function figure(id: string): Figure {
  const { near, far, defs } = design(id);
  const { build, plan } = near;
  const thighLength = 42 * build.leg;
  const shinLength = 46 * build.leg;
  // Leaves the knees some slack. For a vanguard the hip is at 42 + 46 + 15 = 103 and the legs
  // start at 95; the near foot is then 23 behind and 83 below, about 86 away, while the leg is 88
  // long.
  const hip = thighLength + shinLength + 15;
  const wide = build.chest;
  const hold = HOLD[plan];
  // The 8 must match the y of the thigh joints below, or the feet miss their steps.
  const leg = (x: number): Leg => ({ hipX: x * wide, hipY: hip - 8, thigh: thighLength, shin: shinLength });
  const legs = { near: leg(-10), far: leg(10) };
  const feet = { near: { x: -33 * wide, y: 12 }, far: { x: 24 * wide, y: 13 } };

  const joints: Joint[] = [
    { name: 'body', parent: 'root', x: 0, y: hip, turn: 0 },
    { name: 'chest', parent: 'body', x: 0, y: 2, turn: -3 },
    { name: 'head', parent: 'chest', x: 3, y: 64, turn: 3 },
  ];
  // Shoulder and arm are separate joints at one place, so that turning the arm leaves the shoulder
  // plate still.
  const limb = (side: Side, x: number, arm: number, elbow: number) => {
    const [thighTurn, shinTurn, footTurn] = bend(legs[side], feet[side]);
    joints.push(
      { name: `${side}Thigh`, parent: 'body', x: legs[side].hipX, y: -8, turn: thighTurn },
      { name: `${side}Shin`, parent: `${side}Thigh`, x: 0, y: -thighLength, turn: shinTurn },
      { name: `${side}Foot`, parent: `${side}Shin`, x: 0, y: -shinLength, turn: footTurn },
      { name: `${side}Shoulder`, parent: 'chest', x: x * wide, y: 48, turn: 0 },
      { name: `${side}Arm`, parent: `${side}Shoulder`, x: 0, y: 0, turn: arm },
      { name: `${side}Elbow`, parent: `${side}Arm`, x: 0, y: -26, turn: elbow },
    );
  };
  limb('far', 22, hold.farArm, hold.farElbow);
  limb('near', -24, hold.arm, hold.elbow);
  // Subtracting arm and elbow makes the held angle independent of how the arm bends. A vanguard's
  // weapon gets 18 + 24 - 62 = -20, which adds up to 15 in figure space: its 18 and the chest's
  // -3.
  joints.push(
    {
      name: 'shield',
      parent: 'farElbow',
      x: 2,
      y: -30,
      turn: -hold.farArm - hold.farElbow + (plan === 'striker' ? -20 : 4),
    },
    { name: 'weapon', parent: 'nearElbow', x: 1, y: -32, turn: hold.weapon - hold.arm - hold.elbow },
  );

  const limbs: Limb[] = [];
  // An empty drawing adds no limb, which is how a unit goes without a shield.
  const add = (name: string, joint: string, svg: string) => svg && limbs.push({ name, joint, svg });
  add('touying', 'root', groundShadow());
  add('back', 'chest', back(near));
  if (plan === 'siege') {
    joints.push({ name: 'turret', parent: 'chest', x: -28, y: 78, turn: 8 });
    add('turret', 'turret', turret(near));
  }
  add('shield', 'shield', plan === 'vanguard' || plan === 'bulwark' ? '' : offhand(far));
  add('farForearm', 'farElbow', forearm(far));
  add('farArm', 'farArm', upperArm(far));
  add('farShoulder', 'farShoulder', shoulder(far));
  add('farFoot', 'farFoot', foot(far));
  add('farShin', 'farShin', shin(far));
  add('farThigh', 'farThigh', thigh(far));
  add('nearThigh', 'nearThigh', thigh(near));
  add('nearFoot', 'nearFoot', foot(near));
  add('nearShin', 'nearShin', shin(near));
  add('waist', 'body', waist(near));
  add('chest', 'chest', chest(near));
  add('head', 'head', head(near));
  add('shieldFront', 'shield', plan === 'vanguard' || plan === 'bulwark' ? offhand(near) : '');
  add('nearArm', 'nearArm', upperArm(near));
  // Between upper arm and forearm, so that the hand closes over the grip.
  add('weapon', 'weapon', weapon(near));
  add('nearForearm', 'nearElbow', forearm(near));
  add('nearShoulder', 'nearShoulder', shoulder(near));
  return { joints, limbs, defs, height: hip + 100, light: near.light, legs, feet, plan };
}

/** The figure as one drawing with its feet at the origin, in a pose: degrees added to joints by name. */
export function stand(f: Figure, pose: Record<string, number> = {}, shadow = false): string {
  const places = new Map([['root', { x: 0, y: 0, turn: 0 }]]);
  for (const joint of f.joints) {
    // Found only if the parent came earlier in the list.
    const parent = places.get(joint.parent)!;
    const angle = (parent.turn * Math.PI) / 180;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    places.set(joint.name, {
      x: parent.x + joint.x * cos - joint.y * sin,
      y: parent.y + joint.x * sin + joint.y * cos,
      turn: parent.turn + joint.turn + (pose[joint.name] ?? 0),
    });
  }
  let out = '';
  for (const limb of f.limbs) {
    if (limb.name === 'touying' && !shadow) continue;
    const { x, y, turn } = places.get(limb.joint)!;
    // SVG has y down and turns clockwise, hence both minus signs.
    out += `<g transform="translate(${x.toFixed(1)} ${(-y).toFixed(1)}) rotate(${(-turn).toFixed(1)})">${limb.svg}</g>`;
  }
  return out;
}
