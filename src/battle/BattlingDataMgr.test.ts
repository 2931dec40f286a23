import { closeBattle, fightBattle } from '@demo/battle/battles';
import { npcGroup } from '@demo/battle/monsters';
import { useDemo } from '@demo/testing';
import { expect, test } from 'vitest';
import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { BattlingDataMgr } from './BattlingDataMgr';

const demo = await useDemo();
const SCENE = BATTLE_SCENE.PVE_VIR;
const arrival = () => expect.poll(() => BattleSceneStartMgr.isNotifyBattle()).toBe(true);

test('a battle that was left goes on where it stood, also after a new login', async () => {
  await login('pilot');
  expect(BattlingDataMgr.checkBackBattling(SCENE)).toBe(false);
  const report = fightBattle(demo.player('pilot', 1), '11_3_7', npcGroup(100));
  BattlingDataMgr.addBattlingDataByBattleInfo(report);
  expect(BattlingDataMgr.checkBackBattling(SCENE)).toBe(true);
  const fight = BattleInfoMgr.getCurPlayBattleData()!;
  fight.setPlaySkillCount(4);
  BattlingDataMgr.setCurPlayBattleProgress();

  await login('pilot');
  expect(BattlingDataMgr.getBattlingMapIdByScene(SCENE)).toBe('11_3_7');
  expect(BattlingDataMgr.checkBackBattling(SCENE)).toBe(true);
  expect([BattleStateMgr.getPlayingBattleScene(), BattleStateMgr.getBattleProcess()]).toEqual([
    SCENE,
    BATTLE_PROCESS.backBattleing,
  ]);
  await arrival();
  const resumed = BattleInfoMgr.getCurPlayBattleData()!;
  expect(resumed).not.toBe(fight);
  expect(resumed.getCurRecord()).toEqual(fight.getCurRecord());
  Invoke.Event.emit(EventKeyEnum.endBattle_callback, SCENE);
  expect(BattlingDataMgr.checkBackBattling(SCENE)).toBe(false);
});

test('a battle that the server has closed meanwhile is told to be over', async () => {
  fightBattle(demo.player('pilot', 1), '14_1_1_1', npcGroup(100));
  await login('pilot');
  closeBattle(demo.player('pilot', 1), 14, '14_1_1_1');
  expect(BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_RIFT)).toBe(true);
  await arrival();
  expect(BattleSceneStartMgr.getNotifyFailTip()).toBe('5_battlingGone');
  expect([BattleStateMgr.isPlayingBattle(), BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_RIFT)]).toEqual([
    false,
    false,
  ]);
});

test('a battle that has ended doesn’t keep players from its mode where the server refuses its report', async () => {
  fightBattle(demo.player('pilot', 1), '14_1_1_1', npcGroup(100));
  await login('pilot');
  closeBattle(demo.player('pilot', 1), 14, '14_1_1_1');
  demo.disturb('game.currencyHandler.getBattlingData', { code: 500 });
  for (const isRunning of [true, true, false]) {
    expect(BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_RIFT)).toBe(isRunning);
    await arrival();
  }
});

test('a running battle is taken up once the server tells of it, also after it has refused to', async () => {
  fightBattle(demo.player('pilot', 1), '14_1_1_1', npcGroup(100));
  await login('pilot');
  for (const route of ['getBattlingData', 'getBattlingList'])
    demo.disturb(`game.currencyHandler.${route}`, { code: 500, times: 1 });
  for (let tap = 1; tap <= 3; tap++) {
    expect(BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_RIFT)).toBe(true);
    await arrival();
  }
  expect(BattleInfoMgr.getCurPlayBattleInfo()?.getMapId()).toBe('14_1_1_1');
});

test('a battle whose start got lost begins as a new one, also where the server has to tell first what runs', async () => {
  fightBattle(demo.player('pilot', 1), '14_1_1_1', npcGroup(100));
  await login('pilot');
  BattlingDataMgr.doubt();
  expect(BattlingDataMgr.checkBegunBattling(BATTLE_SCENE.PVE_RIFT)).toBe(true);
  await arrival();
  expect([BattleInfoMgr.getCurPlayBattleInfo()?.getMapId(), BattleStateMgr.getBattleProcess()]).toEqual([
    '14_1_1_1',
    BATTLE_PROCESS.embattle_battle,
  ]);
});
