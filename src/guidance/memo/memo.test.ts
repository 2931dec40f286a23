/*
 * Checks which matter the memo banner shows as the facts of the timed modes change, and how many
 * players a duel counts at given seconds. The banner polls, so the first test changes `memoFacts`
 * in place and lets stage time run before it reads the labels.
 */
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import '@/features';
import { Invoke } from '@/core/services';
import { providePrefabs } from '@/engine/assets/Prefab';
import { DuelTimes } from '@/modes/duel/DuelTimes';
import { place, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { Memo } from '../../../assets/mainScene/prefabs/memo';
import { memoFacts } from './matters';
import { memo } from './memo';

/**
 * A copy of the functions, since the tests overwrite them on the one object that `currentMatter`
 * reads.
 */
const quiet = { ...memoFacts };
beforeEach(() => stage());
afterEach(() => {
  Object.assign(memoFacts, quiet);
  vi.restoreAllMocks();
});

test('shows the first matter, and none before the login', () => {
  const login = vi.spyOn(Invoke.Net, 'isLogin').mockReturnValue(false);
  Object.assign(memoFacts, { eliteSize: () => 0, isFortWaiting: () => true });
  const { $ui } = place(Memo({})).getComponent(memo)!;
  // 0.4 seconds outlast the banner's interval of 0.3, so a poll has seen the latest facts.
  const shown = () => {
    run(0.4);
    return $ui._bgMemo.active && [$ui._lab1, $ui._lab2].map(({ $i18nLabel }) => $i18nLabel.string);
  };
  expect(shown()).toBe(false);
  login.mockReturnValue(true);
  expect(shown()).toEqual(['5_pveFASelectSkill_3', '5_pveFASelectSkill_6']);
  providePrefabs({ 'assets/mainScene/prefabs/pvpDuel/pvpDuel': async () => ({}) });
  // The fort still waits here: the duel must win over both others.
  Object.assign(memoFacts, { duelRound: () => ({ string: '5_final' }), eliteSize: () => 8 });
  expect(shown()).toEqual(['5_pvpDuel2', '5_final']);
  memoFacts.duelRound = () => null;
  expect(shown()).toEqual(['5_pvpElite7', '5_pvpElite702']);
  memoFacts.eliteSize = () => 0;
  expect(shown()).toEqual(['5_pveFASelectSkill_3', '5_pveFASelectSkill_6']);
  memoFacts.isFortWaiting = () => false;
  expect(shown()).toBe(false);
});

// Fights begin on Saturday at 12:00 after the reset, and a wave takes a minute.
it.each([
  [-1, 0],
  [0, 256],
  [60, 256],
  [61, 128],
  [180, 64],
  [181, 32],
  [361, 4],
  [480, 2],
  [481, 0],
])('%d seconds into the duel there are %d players left', (seconds, players) => {
  // The courses add up to 3 + 3 + 2 = 8 waves, halving 256 players. A wave includes its last
  // second: 60 still gives 256, 61 gives 128.
  useTables({
    public: [{ name: 'refreshTimeDelay', value: [5] }],
    system_open: [{ id: 17, condition: 'level=1', icon: '', text: '' }],
    arena_level_config: [
      { name: 'start_time', value: [1, 0, 0] },
      { name: 'fighting_time', value: [6, 12, 0] },
      { name: 'fighting_course', value: [3, 3, 2] },
      { name: 'course_time', value: [60] },
    ],
  });
  vi.spyOn(DuelTimes, 'isUnlock').mockReturnValue(true);
  vi.spyOn(Date, 'now').mockReturnValue(0);
  // 17:00 UTC on this Saturday is twelve hours after the reset at 5.
  Invoke.userData.setServerTime(Date.parse('2025-01-18T17:00:00Z') + seconds * 1000, 0);
  expect(DuelTimes.getMatchProgressByCfg()).toBe(players);
});
