import { useDemo } from '@demo/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { NO_REPLY, type RouteResponse } from '@/net/protocol/SocketClient';
import { login } from '@/testing/login';
import { reportOf } from '@/testing/report';
import { waveBattleHelper } from './waveBattleHelper';
import { waveChallengeHelper } from './waveChallengeHelper';
import type { AssistanceData } from './waveRecord';

const mode = battleModes[BATTLE_SCENE.ACTIVITY_ASSISTANCE]!;

const demo = await useDemo();
beforeEach(() => login());

const has = (record: AssistanceData): void => Invoke.userData.setUserInfo({ activityAssistanceData: record });

test.each([
  [5, [], 0, 0.5 / 7.5 / 2],
  [25, [10], 1, (1.5 + 5 / 15) / 7.5],
  [25, [10, 20], 2, (1.5 + 5 / 15) / 7.5],
  [400, [10, 20, 35, 50, 70, 90, 120, 150], 8, 1],
])('%i waves, of which the rewards for %j are claimed', (curTotalWave, claimed, toIndex, progress) => {
  has({ curTotalWave, waveRewardMap: Object.fromEntries([10, 20, 35, 50, 70, 90, 120, 150].map((wave) => [wave, 0])) });
  has({ waveRewardMap: Object.fromEntries(claimed.map((wave) => [wave, 1])) });
  const info = waveChallengeHelper.getWaveChallengeTimesRewardsInfo(waveChallengeHelper.getActivityId());
  expect(info.toIndex).toBe(toIndex);
  expect(info.progress).toBeCloseTo(progress);
});

test.each([
  [{ bFirstBattle: true, maxWave: 25, curWave: 3 }, 15],
  [{ bFirstBattle: true, maxWave: 8, curWave: 3 }, 1],
  [{ bFirstBattle: true, maxWave: 1, curWave: 3 }, 3],
  [{ bFirstBattle: false, maxWave: 25, curWave: 3 }, 3],
])('with %j a run starts at wave %i', (record, wave) => {
  has(record);
  expect(waveBattleHelper.getStartWave()).toBe(wave);
});

test('a run goes on from wave to wave, takes one try and counts what was won', async () => {
  const saved = vi.spyOn(BattleStorageMgr, 'saveBattleInfo');
  const reportAfter = (ask: () => void): Promise<BattleInfo> =>
    new Promise((done) => {
      saved.mockImplementation(done);
      ask();
    });
  const activityId = waveChallengeHelper.getActivityId();
  const total = waveChallengeHelper.getTotalWaveNum();
  const activityAssistance = { activityId, sum: 1, wave: waveBattleHelper.getStartWave() };
  const param = { activityAssistance } as CurEmbattleParam;
  let report = await reportAfter(() => mode.start!(param, () => {}));
  expect(report.winTeamId).toBe(1);
  report = await reportAfter(() => mode.nextWave!(parseMapId(report.mapId)!, () => {}));
  expect(parseMapId(report.mapId)!.activityAssistance!.wave).toBe(activityAssistance.wave + 1);
  const { mapId, winTeamId } = report;
  const played = { uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: report };
  const { bWin } = await new Promise<Settlement>((done) => mode.end!(played, done, () => {}));
  expect(bWin).toBe(winTeamId === 1);
  expect(waveChallengeHelper.getTotalWaveNum()).toBe(total + 1 + Number(bWin));
  expect(waveChallengeHelper.getChallengeNum(activityId)).toBe(1);
});

test('a run that is refused its next wave ends with those that were won', async () => {
  const mapId = `517_${waveChallengeHelper.getActivityId()}_1_20`;
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{}], { mapId })));
  const ended = new Promise((done) => Invoke.Event.on(EventKeyEnum.battle_end, done));
  mode.nextWave!(parseMapId(mapId)!, () => {});
  expect(await ended).toBe(BattleInfoMgr.getCurPlayBattleInfo());
});

test('a run whose next wave gets no answer goes on later', async () => {
  demo.disturb('game.activityHandler.handle', { cut: true, times: 1 });
  const mapId = `517_${waveChallengeHelper.getActivityId()}_1_20`;
  const { code } = await new Promise<RouteResponse>((failed) => mode.nextWave!(parseMapId(mapId)!, failed));
  expect(code).toBe(NO_REPLY);
});
