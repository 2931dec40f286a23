import { expect, test } from 'vitest';
import { reportOf, unitOf } from '@/testing/report';
import { useTables } from '@/testing/tables';
import { damageByUser } from './battleEndHuntGroup';
import { bestUnit, pictureIdOf } from './bestUnit';
import { gradeOf } from './grades';

test('the best unit is the first who has done most; to take damage counts twice', () => {
  const units = [
    null,
    unitOf(1, 1, 1, { atkHurt: 100 }),
    unitOf(2, 1, 2, { defHurt: -60 }),
    unitOf(3, 1, 3, { atkHurt: 20, atkAddHp: 100 }),
  ];
  expect(bestUnit(units)?.id).toBe(2);
  expect(bestUnit([unitOf(1, 1, 1)])).toBeNull();
});

test('a best unit is pictured by its skin, and a monster by its head', () => {
  useTables({ monster: [{ bid: 1001, head: 'claw' }] });
  const monster = unitOf(1, 1, 1, { type: 3 });
  expect([monster, { ...monster, skin: 55 }, unitOf(2, 1, 1)].map(pictureIdOf)).toEqual(['claw', 55, 1002]);
});

test('fewer rounds bring better grades', () => {
  const rounds = [12, 8, 5, 3];
  useTables({ abyssBattleScore: rounds.map((most, i) => ({ rounds: most, score: i + 2 })) });
  expect([2, 4, 12, 13].map((round) => gradeOf('abyssBattleScore', round))).toEqual([5, 4, 2, 1]);
});

test('the damage of a hunter is that of all fights together', () => {
  const fightOf = (userId: number, atkHurt: number) => ({
    userData1: { userId },
    heroDataArr1: [unitOf(1, 1, 1, { atkHurt }), null],
  });
  const damage = damageByUser(reportOf([fightOf(7, 10), fightOf(8, 5), fightOf(7, 3)]));
  expect([...damage]).toEqual([
    [7, 13],
    [8, 5],
  ]);
});
