import { beforeEach, expect, test, vi } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { ANYBODY, BattleRecordMgr, FIRST_SIDE, SECOND_SIDE } from '@/battle/BattleRecordMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import '@/mainline/core/MainLineManager';
import { UnlockManager } from '@/player/UnlockManager';
import '@/player/userData';
import { reportOf } from '@/testing/report';
import { hasViewerWon } from './battleEnd';
import { canLeave, canQuit, offersSkip, skipRefusal } from './wayOut';

const S = BATTLE_SCENE;

function fight(scene: BATTLE_SCENE, { isVideo = false, level = 60, vip = 0, finished = [3, 5] } = {}): void {
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{}], { mapId: String(scene) })));
  BattleStateMgr.setBattleProcess(isVideo ? BATTLE_PROCESS.battleVideo : BATTLE_PROCESS.embattle_battle);
  Object.assign(Invoke.userData.userInfo, { level, vip });
  vi.spyOn(Invoke.MainLineManager, 'GetFinishChapterLev').mockReturnValue(finished as [number, number]);
}

beforeEach(() => {
  vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(true);
});

test.each([
  ['the main line', S.MAIN, {}, [true, true, false]],
  ['its first stage', S.MAIN, { finished: [0, 0] }, [false, true, false]],
  ['a video of the main line', S.MAIN, { isVideo: true }, [true, false, true]],
  ['another video', S.PVE_RIFT, { isVideo: true }, [false, false, true]],
  ['a trial', S.HERO_TEST, {}, [false, false, true]],
  ['a fort', S.PVE_FORT, {}, [true, true, false]],
  ['an arena', S.PVP_ING, {}, [true, false, true]],
])('%s lets players leave, give up and skip as it should', (_, scene, how, ways) => {
  fight(scene, how);
  expect([canLeave(), canQuit(), offersSkip()]).toEqual(ways);
});

test.each([
  [S.PVP_QUALIFYING, { level: 54 }, ['5_skip14']],
  [S.PVP_QUALIFYING, { level: 55 }, null],
  [S.PVE_PLANE, { level: 29 }, ['5_skip13']],
  [S.PVE_ANNI, { vip: 2 }, ['5_skip2', ['3']]],
  [S.PVE_ANNI, { vip: 2, isVideo: true }, null],
])('skipping in scene %i with %o', (scene, how, refusal) => {
  fight(scene, how);
  expect(skipRefusal()).toEqual(refusal);
});

test('a video is won by whoever was watched', () => {
  const users = { userData1: { userId: 7 }, userData2: { userId: 8 } };
  const info = new PlayBattleInfo(reportOf([users], { mapId: '14', winTeamId: 2 }));
  Invoke.userData.userInfo.userId = 7;
  const wonFor = (angle: number | null) => {
    BattleRecordMgr.setVisualAngleUserId(angle);
    return hasViewerWon(info);
  };
  expect([FIRST_SIDE, SECOND_SIDE, ANYBODY, 8, null].map(wonFor)).toEqual([false, true, true, true, false]);
  const fortress = new PlayBattleInfo(reportOf([users], { mapId: '15_1_1', winTeamId: 2 }));
  expect(hasViewerWon(fortress)).toBe(true);
});
