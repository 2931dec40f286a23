/*
 * Pins the battlefield layout's mirroring, summoned offsets, fresh position copies and draw order.
 */
import { expect, test } from 'vitest';
import { FormationCfg } from './FormationCfg';

test('the right side mirrors the left one, and who is summoned stands a little nearer', () => {
  expect(FormationCfg.TEAM_POS_MAP(2, 9)).toEqual({ x: 6.154, y: 0, z: 2.792 });
  const summoned = FormationCfg.TEAM_POS_MAP(1, 105);
  // Slot 105 is slot 5 with 0.01 added to its z of 4.012; the floating-point sum needs a
  // tolerance.
  expect([summoned.x, summoned.z]).toEqual([-4.014, expect.closeTo(4.022)]);
  expect(FormationCfg.TEAM_POS_MAP(1, 999)).toEqual(FormationCfg.TEAM_POS_MAP(2, 999));
});

test('callers may change the centre that they are given', () => {
  FormationCfg.getTeamCenter3DPos(1).x += 5;
  expect(FormationCfg.getTeamCenter3DPos(1).x).toBe(-4.014);
});

test('a summoned unit covers the one beside it, but no nearer row', () => {
  // Slot 9 is third from the back, so these sort as 3, 3.1 and 4.
  const { 9: unit, 109: summoned, 2: nearer } = FormationCfg.POS_SORT;
  expect([unit < summoned, summoned < nearer]).toEqual([true, true]);
});
