import { expect, it } from 'vitest';
import type { MatchTimes } from '../duel/DuelTimes';
import { duelPhase } from './pvpPrefab';

const times: MatchTimes = {
  ...{ startTime: 10, match256Time0: 20, match256Time1: 30, match32Time0: 30, match32Time1: 40 },
  ...{ match4Time0: 50, match4Time1: 60, nextStartTime: 100 },
};

it.each([
  [9, ['3_pvpPrefab4', 10]],
  [19, ['5_pvpDuel8', 20]],
  [20, ['5_pvpDuel7', 30]],
  [31, ['5_pvpDuel7', 40]],
  [41, ['5_pvpDuel20', 50]],
  [60, ['5_pvpDuel7', 60]],
  [61, ['3_pvpPrefab4', 100]],
])('at %i the duel says what comes next', (now, phase) => {
  expect(duelPhase(times, now)).toEqual(phase);
});
