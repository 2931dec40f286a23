import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { NO_REPLY } from '@/net/protocol/SocketClient';
import { reportOf } from '@/testing/report';
import { loseOnce, opened, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { PopupManager } from '@/ui/screens/PopupManager';
import '../results/battleEndLose';
import '../results/battleEndWin';
import { endBattle } from './battleEnd';

const FOLDER = 'battleScene/prefabs/battleEnd/';
const DRILL = '11_3_7';
const left = vi.fn();
const send = vi.spyOn(BattleSceneEndMgr, 'endBattle');
const isSilent = vi.spyOn(connectorHelper, 'isSilent');

/** A battle that has come to its end on the field. */
function played(uuid = 'drill'): PlayBattleInfo {
  const info = new PlayBattleInfo(reportOf([{ uuid }], { mapId: DRILL }));
  BattlingDataMgr.addBattlingDataByBattleInfo(info.getBattleInfo());
  BattleInfoMgr.setCurPlayBattleInfo(info);
  BattleStateMgr.setPlayingBattleScene(BATTLE_SCENE.PVE_VIR);
  return info;
}

const won = { uuid: '', mapId: DRILL, bWin: true, rewards: [], beforeEndLevel: 0, beforeEndExp: 0, battleInfo: null };
const running = () => BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_VIR);

beforeEach(async () => {
  useTables({ Virtual_drill_type: [{ type: 3, name: 'drill' }] });
  send.mockReset();
  left.mockReset();
  isSilent.mockReturnValue(false);
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.embattle_battle);
  Invoke.Event.on(EventKeyEnum.battleMain_destroy, left);
  await stage(`${FOLDER}battleEndWin`, `${FOLDER}battleEndLose`);
});

afterEach(() => {
  Invoke.Event.off(EventKeyEnum.battleMain_destroy, left);
  delete battleModes[11];
});

test('a battle is settled once, and left when nobody answers', () => {
  const info = played();
  endBattle(info, false);
  for (let second = 0; second < 4; second++) engine.step(1);
  expect(left).not.toHaveBeenCalled();
  engine.step(1.1);
  endBattle(info, false);
  expect([left.mock.calls.length, send.mock.calls.length]).toEqual([1, 1]);
});

test('while the line is silent the player stays on the field, and the server is asked again', () => {
  isSilent.mockReturnValue(true);
  endBattle(played(), false);
  engine.step(20);
  const [, , , failed] = send.mock.calls[0];
  failed({ code: NO_REPLY });
  expect([left.mock.calls.length, send.mock.calls.length]).toEqual([0, 2]);
  // The last login has told that it is settled.
  BattlingDataMgr.delBattlingDataByScene(BATTLE_SCENE.PVE_VIR);
  failed({ code: NO_REPLY });
  expect([left.mock.calls.length, send.mock.calls.length]).toEqual([1, 2]);
});

test('a battle that the server refuses to settle can be taken up again where it still runs, but only once', () => {
  const ask = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
  const refused = (isBack: boolean, list: object[]): string | undefined => {
    endBattle(played(), isBack);
    ask.mockImplementation((_route, _data, callback) => callback?.({ code: 200, result: { list } as never }));
    send.mock.lastCall![3]({ code: 500 });
    ask.mockReturnValue();
    return running();
  };
  const held = [{ scene: BATTLE_SCENE.PVE_VIR, mapId: DRILL }];
  expect([refused(false, held), refused(false, []), refused(true, held)]).toEqual([DRILL, undefined, undefined]);
  expect(left).toHaveBeenCalledTimes(3);
  ask.mockRestore();
});

test('a result that comes late leaves no other battle, and shows when the player is free', async () => {
  endBattle(played(), false);
  for (let second = 0; second < 6; second++) engine.step(1);
  left.mockReset();
  played('another');
  send.mock.calls[0][2](won, {});
  PopupManager.getInstance().checkPopup();
  expect(left).not.toHaveBeenCalled();
  BattleStateMgr.setPlayingBattleScene(0);
  PopupManager.getInstance().checkPopup();
  await opened(`${FOLDER}battleEndWin`);
});

test('whoever has won leaves the field with the rewards though their screen can’t be fetched', async () => {
  battleModes[11] = { hasNext: () => true };
  endBattle(played(), false);
  loseOnce(`${FOLDER}battleEndWin`);
  send.mock.calls[0][2]({ ...won, rewards: [{ id: 2, num: 5 }] }, {});
  await opened('public/prefabs/getItems');
  expect(left).toHaveBeenCalled();
});

test.each([
  ['won with another one ahead', true, true, 'battleEndWin', 0],
  ['won, and the last one', true, false, 'battleEndWin', 1],
  ['lost', false, true, 'battleEndLose', 1],
])('a battle that is %s shows its result', async (_, bWin, hasNext, screen, times) => {
  battleModes[11] = { hasNext: () => hasNext };
  endBattle(played(), false);
  send.mock.calls[0][2]({ ...won, bWin }, {});
  await opened(FOLDER + screen);
  expect(left).toHaveBeenCalledTimes(times);
});
