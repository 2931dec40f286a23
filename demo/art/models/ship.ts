/*
 * Assembles a ship from coloured blocks and turns it into glTF. Painted faces gather in one solid
 * and white lamp faces in another, while a third holds a gun that two parts hung on the ship
 * share. The parts go to gltf together with the clips and the light that came with the colours.
 */
import { ship } from '../pictures/ships';
import { gltf } from './gltf';
import { Solid } from './solid';

/** A carrier that looks to the front, about four long. */
export function shipModel(id: string): string {
  const { colors, light } = ship(id);
  const [hull, trim] = colors;
  const dark = '#2a3643';
  const along = { forward: true } as const;
  const [body, lamps] = [new Solid(), new Solid()];
  // Pointing forward, a block grows along z and its depth runs along y, so the second number of
  // lean moves the far end up or down. The first block ends at -1.9 + 2.4 = 0.5, where the nose
  // begins; its width there, 1.1 * 1.05 = 1.155, all but meets the nose's 1.15.
  body
    .block(hull, { ...along, at: [0, 0, -1.9], size: [1.1, 2.4, 0.62], taper: [1.05, 1], cut: 0.2 })
    .block(hull, { ...along, at: [0, 0, 0.5], size: [1.15, 1.7, 0.62], taper: [0.2, 0.24], lean: [0, -0.1], cut: 0.2 })
    .block(trim, { ...along, at: [0, 0.24, 0.3], size: [0.5, 1.5, 0.3], taper: [0.3, 0.3], lean: [0, -0.16] })
    .block(trim, { at: [0, 0.26, -1.1], size: [0.5, 0.5, 0.8], taper: 0.64, lean: [0, -0.1] })
    .block(hull, { at: [0, 0.72, -1.15], size: [0.3, 0.22, 0.4], taper: 0.8 });
  for (const side of [-1, 1]) {
    body
      .block(trim, { ...along, at: [side * 0.78, -0.06, -2], size: [0.42, 1.7, 0.4], taper: [0.5, 0.5], cut: 0.2 })
      .block(dark, { ...along, at: [side * 0.78, -0.06, -2.2], size: [0.34, 0.24, 0.34], round: 10 })
      .block(dark, { ...along, at: [side * 0.3, 0, -2.15], size: [0.42, 0.3, 0.42], round: 10 });
    // The discs start 0.02 behind the dark rounds, at -2.22 against -2.2; level with them or
    // further in, they would be hidden.
    lamps
      .block('#ffffff', { ...along, at: [side * 0.78, -0.06, -2.22], size: [0.26, 0.04, 0.26], round: 10 })
      .block('#ffffff', { ...along, at: [side * 0.3, 0, -2.17], size: [0.32, 0.04, 0.32], round: 10 })
      .block('#ffffff', { ...along, at: [side * 0.575, 0.06, -1.5], size: [0.02, 1.8, 0.04], cut: 0 });
  }
  const gun = new Solid()
    .block(trim, { at: [0, 0, 0], size: [0.3, 0.16, 0.36], taper: 0.8 })
    .block('#8ea1b4', { ...along, at: [-0.06, 0.09, 0.14], size: [0.05, 0.5, 0.05], round: 6 })
    .block('#8ea1b4', { ...along, at: [0.06, 0.09, 0.14], size: [0.05, 0.5, 0.05], round: 6 });
  const parts = [
    { name: 'ship', body, lamps },
    { name: 'gunFront', parent: 'ship', at: [0, 0.34, 0.1], body: gun },
    { name: 'gunBack', parent: 'ship', at: [0, 0.3, -1.75], body: gun },
  ] as const;
  const idle = {
    ship: {
      move: [
        [0, 0, 0, 0],
        [2, 0, 0.08, 0],
        [4, 0, 0, 0],
      ],
      turn: [
        [0, 0, 0, 0],
        [2, 0, 0, 1.5],
        [4, 0, 0, 0],
      ],
    },
  } as const;
  // The row at 0.4 repeats the zeros of the first, so the gun rests until then; the last row ends
  // the clip at 1.4, together with the ship's turn.
  const kick = {
    move: [
      [0, 0, 0, 0],
      [0.4, 0, 0, 0],
      [0.46, 0, 0, -0.16],
      [0.9, 0, 0, 0],
      [1.4, 0, 0, 0],
    ],
  } as const;
  const attack = {
    gunFront: kick,
    gunBack: kick,
    ship: {
      turn: [
        [0, 0],
        [0.5, -2],
        [1.4, 0],
      ],
    },
  } as const;
  // Eleven names share two clips, so a change to attack also alters hit, die and the skills.
  return gltf(
    parts,
    {
      idle,
      stand: idle,
      run: idle,
      attack,
      skill: attack,
      skill0: attack,
      skill1: attack,
      skill2: attack,
      skill3: attack,
      hit: attack,
      die: attack,
    },
    light,
  );
}
