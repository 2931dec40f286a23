/*
 * Checks how a change is split over hits and over layers; the target keeps the count between
 * calls, so their order matters.
 */
import { expect, test } from 'vitest';
import { hit } from '@/testing/report';
import { layLoss, takeShare } from './damage';

// Thirds of -1000 truncate to -333 twice, and the last hit gets the rest: -1000 + 666 = -334.
test.each([
  ['in parts that add up', 100, [30, 30, 40], [30, 30, 40], 0],
  ['in thirds', -1000, [100 / 3, 100 / 3, 100 / 3], [-333, -333, -334], 0],
  ['no more than there is', -100, [50, 50, 50], [-50, -50, 0], 1],
  ['not at all where hits say nothing', -100, [0], [0], 0],
])('hits show a change %s', (_, hp, percents, shown, faults) => {
  const target = hit(2, hp, 0);
  let heard = 0;
  const parts = percents.map((percent) => takeShare(target, percent, () => heard++).hp);
  expect([parts, heard]).toEqual([shown, faults]);
});

test('armour and shields take a loss before the hit points do', () => {
  const target = hit(2, -100, 0, { hpArmor: -30, hpShield: -20 });
  // The whole loss is -150, so each half is -75: first 30 + 20 + 25, then all from the hit points,
  // as the layers are used up.
  expect([layLoss(target, { from: 0, to: 50 }), layLoss(target, { from: 50, to: 100 })]).toEqual([
    { hpArmor: -30, hpShield: -20, lifeShield: 0, atkShield: 0, hp: -25 },
    { hpArmor: 0, hpShield: 0, lifeShield: 0, atkShield: 0, hp: -75 },
  ]);
});
