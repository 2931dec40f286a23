import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import '@/app/AppMain';
import '@/player/userData';
import { BATTLE_SCENE as S } from '@/core/BattleGNS';
import { reportOf } from '@/testing/report';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { BattlingDataMgr } from './BattlingDataMgr';
import { battleModes } from './battleModes';

const OPENINGS = [Event.fortChallenge, Event.assistanceChallenge, Event.goNextBattle];
let opened: Event[] = [];

beforeEach(() => {
  opened = [];
  for (const name of OPENINGS) Invoke.Event.on(name, () => opened.push(name), opened);
  battleModes[S.PVE_VIR] = { next: () => true };
  const fort = {
    floors: 'fb_fort_floor',
    getNextFbId: () => 0,
    beforeChallenge() {},
  } as const;
  battleModes[S.PVE_FORT] = { fort };
});

afterEach(() => {
  Invoke.Event.removeAll(opened);
  delete battleModes[S.PVE_VIR];
  delete battleModes[S.PVE_FORT];
  BattleStateMgr.setPlayingBattleScene(0);
});

interface Push {
  mapId: string;
  playing: S | 0;
  isNext?: boolean;
  /** What becomes of it. */
  isPlayed?: boolean;
  isRunning?: boolean;
  opening?: Event;
}

test.each<[string, Push]>([
  ['begins where somebody waits for it', { mapId: '11_3_7', playing: S.PVE_VIR, isPlayed: true }],
  ['is kept for later in another scene', { mapId: '11_3_7', playing: S.MAIN }],
  [
    'goes on in the open scene',
    { mapId: '11_3_8', playing: S.PVE_VIR, isNext: true, isPlayed: true, opening: Event.goNextBattle },
  ],
  ["is a fort's next wave", { mapId: '10_1_2', playing: S.PVE_FORT, isPlayed: true, opening: Event.fortChallenge }],
  ['is skipped by a hunter', { mapId: '21_1_2_0_3_true', playing: 0, isRunning: false }],
])('a report that %s', (_, { mapId, playing, isNext = false, isPlayed = false, isRunning = true, opening }) => {
  const scene = Number.parseInt(mapId, 10);
  BattleStateMgr.setPlayingBattleScene(playing);
  BattleSceneStartMgr.setNotifyBattle(false, isNext);
  BattleSceneStartMgr.notifyBattle(reportOf([{}], { mapId }));
  expect({
    isPlayed: BattleInfoMgr.getCurBattleSceneMapId() === mapId,
    isRunning: BattlingDataMgr.getBattlingMapIdByScene(scene) === mapId,
    isArrived: BattleSceneStartMgr.isNotifyBattle(),
    opened,
  }).toEqual({ isPlayed, isRunning, isArrived: isPlayed, opened: opening ? [opening] : [] });
  BattlingDataMgr.delBattlingDataByScene(scene);
  BattleInfoMgr.setCurPlayBattleInfo(null as never);
});

test('a report that is pushed twice begins its battle once', () => {
  BattleStateMgr.setPlayingBattleScene(S.PVE_VIR);
  BattleSceneStartMgr.setNotifyBattle(false, true);
  const push = (uuid: string) => BattleSceneStartMgr.notifyBattle(reportOf([{ uuid }], { mapId: '11_3_8' }));
  push('one');
  push('one');
  expect(opened).toEqual([Event.goNextBattle]);
  BattleSceneStartMgr.setNotifyBattle(false, true);
  push('two');
  expect(opened).toEqual([Event.goNextBattle, Event.goNextBattle]);
});
