/*
 * Checks the study rules against small made-up tables, where each cost and bonus can be worked out
 * by hand. Before the tests the tables are filled once, and before each test the player's study
 * data is emptied, so a test states only the levels that it needs. The tests then ask the two
 * helpers for levels, the next type, refunds, reset prices, commander steps and the reminder. The
 * expected numbers follow from the formula in levels, so a change there changes them too.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import '@/bag/BagManager';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { commanderHelper } from './commanderHelper';
import { commanderStudyHelper as study } from './commanderStudyHelper';
import type { CommandKnowledgeInfo } from './commandTables';
import { TYPES } from './studyRows';

const [NOTES, GOLD, TOP] = [42, 2, 3];

/** Each step of type t from level l costs t notes and l + 1 gold; each level of it adds t to its attribute. */
const levels = (camp: number) =>
  TYPES.flatMap((type) =>
    Array.from({ length: TOP + 1 }, (_, lev) => ({
      camp,
      type,
      lev,
      lev_show: lev,
      name: `${camp}`,
      atr: lev ? [{ [`a${type}`]: type * lev }] : '',
      cost:
        lev < TOP
          ? [
              { id: NOTES, num: type },
              { id: GOLD, num: lev + 1 },
            ]
          : '',
    })),
  );

// The flatMap hands its index to levels as well, which reads only the first argument, so each camp
// from 1 to 5 gets 24 rows: six types at levels 0 to 3.
beforeAll(() =>
  useTables({
    command_knowledge: levels(0),
    command_upgrade: [1, 2, 3, 4, 5].flatMap(levels),
    command_config: [
      { name: 'first_reset_consume', value: [20] },
      { name: 'reset_consume_var', value: [3] },
      { name: 'return_resource', value: [NOTES, 5000] },
    ],
  }),
);
beforeEach(() => learnt({}));

const learnt = (data: CommandKnowledgeInfo): void => {
  Invoke.userData.getUserInfo().commandKnowledgeData = data;
};
/**
 * Types count from 1 while the list counts from 0, so typeLevels(2, 2, 1) gives { 1: 2, 2: 2, 3: 1
 * }. With no arguments the map is empty, which must read as level 0 everywhere.
 */
const typeLevels = (...all: number[]) => Object.fromEntries(all.map((level, i) => [i + 1, level]));

test.each([
  [[], 0, 1],
  [[3, 3, 3, 2, 2, 2], 2, 4],
  [[3, 3, 3, 3, 3, 3], 3, 1],
  [[8, 8, 8, 8, 8, 7], 7, 6],
  // The knowledge screen lets one type run ahead.
  [[3, 3, 3, 5, 3, 3], 3, 1],
])('the types %j make level %i, and type %i is next', (types, level, next) => {
  learnt({ knowledgeTypeMap: typeLevels(...types), commandTypeMap: { 4: typeLevels(...types) } });
  expect([study.getCommanderStudyLevel(), study.getCommanderStudyType()]).toEqual([level, next]);
  expect([study.getCommanderStudyCampLevel(4), study.getCommanderStudyCampType(4)]).toEqual([level, next]);
  expect(study.isOpen(4)).toBe(false);
});

test('a reset gives back a share of all that the camp has cost, and costs by its steps after the first time', () => {
  learnt({ commandTypeMap: { 2: typeLevels(2, 2, 1, 1, 1, 1) } });
  // Eight steps were made. All six types took a first step for 1 gold, and types 1 and 2 a second
  // one for 2 gold, which makes 10 gold; the notes come to 6 + 18 = 24.
  const spent = study.getDataByCommanderStudyTypeCost(2);
  expect(spent).toEqual([
    { id: GOLD, num: 6 + 2 * 2 },
    { id: NOTES, num: 2 * (1 + 2) + 3 + 4 + 5 + 6 },
  ]);
  expect(study.getReturns([{ id: NOTES, num: 15 }, spent[0]])).toEqual([
    { id: NOTES, num: 7.5 },
    { id: GOLD, num: 0 },
  ]);
  // The first reset has the fixed price of 20; the next one takes 8 steps times 3.
  expect([0, 1].map((resets) => study.getResetPrice(8, resets))).toEqual([20, 24]);
  expect(study.getDataByCommanderStudyTypeCost(5)).toEqual([]);
});

test('a commander climbs through the types of his camp, whose bonuses he has together', () => {
  const steps = commanderHelper.getCommanderConfigureDatas()[3];
  expect(steps).toHaveLength(6 * TOP + 1);
  // Step 8 is one full round of six and two steps more, so types 1 and 2 stand at level 2, the
  // others at 1, and type 3 is next.
  expect(steps[8]).toMatchObject({ lev: 8, type: 3, lev_show: 1, atr: [{ a1: 2, a2: 4, a3: 3, a4: 4, a5: 5, a6: 6 }] });
  const last = commanderHelper.commanderAt(3, 6 * TOP);
  expect([last.element.cost, last.element1]).toEqual(['', undefined]);
});

test('the red dot turns to the commanders once all knowledge is complete', () => {
  const own = (notes: number): void => {
    const item = (id: number, num: number) => ({ [id]: { id, idAlias: `${id}`, num } });
    Invoke.bagData.mergeBagData({ propMap: { ...item(NOTES, notes), ...item(GOLD, 100) } });
  };
  // One note pays for type 1, which is next at first, but not for type 6, which takes 6 notes. The
  // 100 gold is enough in all three cases, so the notes decide.
  own(1);
  expect(commanderHelper.registerReminder()).toBe(1);
  learnt({ knowledgeTypeMap: typeLevels(TOP, TOP, TOP, TOP, TOP, TOP - 1) });
  expect(commanderHelper.registerReminder()).toBe(0);
  learnt({ knowledgeTypeMap: typeLevels(TOP, TOP, TOP, TOP, TOP, TOP) });
  expect(commanderHelper.registerReminder()).toBe(1);
});
