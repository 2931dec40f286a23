/*
 * Checks which slots and stages of the guild adventure open, and which messages its records yield.
 * Small tables describe one map of seven by seven slots, and each test supplies the guild's state
 * through a mocked getter before reading the views derived from it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import '../core/guildData';
import type { AdventureGuildState } from './adventureState';
import { guildAdventureData } from './guildAdventureData';

/** Small slots everywhere but at these places, which are big ones; 7-7 is the start and 1-1 the endless boss. */
const BIG = ['3-4', '4-4', '2-5', '5-5', '2-6', '3-7', '2-3'];
/**
 * Runs row by row: index 7 gives "2-1". Opened slots are listed in this order, so expected lists
 * must follow it.
 */
const keys = Array.from({ length: 49 }, (_, i) => `${1 + Math.floor(i / 7)}-${1 + (i % 7)}`);
const typeOf = (key: string): number => ({ '7-7': 1, '1-1': 4 })[key] ?? (BIG.includes(key) ? 3 : 2);

beforeEach(() => {
  useTables({
    guild_adv_stage: [
      { id: 1, map_id: 5, clear_limit: 0 },
      { id: 2, map_id: 5, clear_limit: 2 },
    ],
    guild_adv_map: keys.map((key) => ({
      id: 5,
      slot_id: key.split('-').map(Number),
      slot_type: typeOf(key),
      default: 0,
    })),
    item: [
      { id: 2, name: 'gold' },
      { id: 3, name: 'diamond' },
    ],
    guild_adv_enemy: [{ enemy_id: 8, enemy_type: 1, name: 'Raider' }],
  });
});

/**
 * Stage 1 is the default; calling this again within a test replaces the earlier state.
 */
function adventure(state: AdventureGuildState): void {
  const adventureData = { advMapId: 1, ...state };
  vi.spyOn(Invoke.guildData, 'getData').mockReturnValue({ adventureData } as ReturnType<
    typeof Invoke.guildData.getData
  >);
}

const mapWith = (...cleared: string[]) =>
  Object.fromEntries(keys.map((key) => [key, { enemyId: 8, clear: cleared.includes(key) ? 1 : 0 }]));
const open = () => guildAdventureData.getMapData().mapData.flatMap(({ isOpen, keyId }) => (isOpen ? [keyId] : []));

// For 4-6, the rules for any slot reach 5-6 and 4-7, those for small ones 3-6 and 4-5, and those
// for big ones the other six. From 4-4 the small rule also points at 3-4, which is big and
// therefore stays closed. The start's type matches no rule.
test.each([
  ['a small slot', '4-6', ['2-5', '2-6', '3-4', '3-6', '3-7', '4-4', '4-5', '4-7', '5-5', '5-6']],
  // It covers the next row and column too.
  ['a big slot', '4-4', ['2-3', '2-5', '3-5', '4-3', '4-6', '5-3', '5-6', '6-4', '6-5']],
  ['the start', '7-7', []],
])('%s opens what lies beside it', (_what, key, neighbours) => {
  adventure({ mapData: mapWith(key) });
  expect(open()).toEqual(neighbours);
});

test('what is cleared stays closed, and only the endless boss is left in its phase', () => {
  adventure({ mapData: mapWith('4-6', '4-7') });
  // 4-6 would open 4-7, but a target that is itself cleared is passed over.
  expect(open()).not.toContain('4-7');
  // Status 1 is the endless phase: neighbours are no longer opened, and the boss is open even
  // though it is marked as cleared.
  adventure({ status: 1, mapData: mapWith('1-1', '4-6') });
  expect(open()).toEqual(['1-1']);
  expect(guildAdventureData.getMapData().mapData.filter(({ isShow }) => isShow)).toHaveLength(1);
});

test('stages open with the clears of the one before', () => {
  const isOpen = () => guildAdventureData.getStageCfg().map((stage) => stage.isOpen);
  adventure({});
  expect(isOpen()).toEqual([true, false]);
  // Stage 2 asks for two clears, and the map counts exactly two for stage 1.
  adventure({ clearCountMap: { 1: 2 } });
  expect(isOpen()).toEqual([true, true]);
});

test('messages tell of fights on this map and of each thing from boxes, the newest first', () => {
  const who = { userId: 1, nickname: 'Vega' };
  adventure({
    mapData: mapWith(),
    battleRecordMap: {
      a: { ...who, timeStamp: 1, xy: '3-5', difficulty: 2 },
      b: { ...who, timeStamp: 9, xy: '99-1', difficulty: 1 },
    },
    boxRecordMap: {
      c: {
        ...who,
        timeStamp: 5,
        rewards: [
          { id: 3, num: 50 },
          { id: 2, num: 7 },
        ],
      },
    },
  });
  // Record b is the newest but lies on no slot of this map, so it is dropped. The box at time 5
  // gives one message per reward, in their order, ahead of the fight at time 1. Fights carry no
  // `num`, so their name shows.
  expect(guildAdventureData.getLastMessage().map(({ num, name }) => num ?? name)).toEqual([
    50,
    7,
    'E3-Raider-9_guild_30',
  ]);
  expect(guildAdventureData.getLastMessage(1)).toHaveLength(1);
});
