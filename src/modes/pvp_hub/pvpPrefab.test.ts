import { useDemo } from '@demo/testing';
import { expect, it } from 'vitest';
import { login } from '@/testing/login';
import { open, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import type { MatchTimes } from '../duel/DuelTimes';
import { duelStateAt } from './pvpPrefab';

const SCREEN = 'mainScene/prefabs/pvpPrefab/pvpPrefab';

await useDemo();

it('shows one face of each mode, which for those that can be locked is the closed one until the server answers', async () => {
  await login();
  await stage(SCREEN);
  const { $ui } = (await open(SCREEN, 'TopFullScreen')).getComponent(Diza)!;
  const faces = ['PointsRace', 'Champion', 'Top', 'Rank', 'Duel', 'Qualifying'].map((name) =>
    [0, 1].filter((face) => $ui[`_img${name}_${face}`].active),
  );
  expect(faces).toEqual([[1], [0], [0], [0], [0], [1]]);
});

const times: MatchTimes = {
  startTime: 10,
  match256Time0: 20,
  match256Time1: 30,
  match32Time0: 30,
  match32Time1: 40,
  match4Time0: 50,
  match4Time1: 60,
  nextStartTime: 100,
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
  expect(duelStateAt(times, now)).toEqual(phase);
});
