import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type BattleEndInfo, BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { battleModes } from '@/battle/battleModes';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { reportOf } from '@/testing/report';
import { opened, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import '../results/battleEndLose';
import '../results/battleEndWin';
import { endBattle } from './battleEnd';

const FOLDER = 'battleScene/prefabs/battleEnd/';
const DRILL = '11_3_7';
const left = vi.fn();
const send = vi.spyOn(BattleSceneEndMgr, 'endBattle');

const played = () => new PlayBattleInfo(reportOf([{}], { mapId: DRILL }));

beforeEach(async () => {
  useTables({ Virtual_drill_type: [{ type: 3, name: 'drill' }] });
  send.mockReset();
  left.mockReset();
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
  engine.step(4.9);
  expect(left).not.toHaveBeenCalled();
  engine.step(0.2);
  endBattle(info, false);
  expect([left.mock.calls.length, send.mock.calls.length]).toEqual([1, 1]);
});

test.each([
  ['won with another one ahead', true, true, 'battleEndWin', 0],
  ['won, and the last one', true, false, 'battleEndWin', 1],
  ['lost', false, true, 'battleEndLose', 1],
])('a battle that is %s shows its result', async (_, bWin, hasNext, screen, times) => {
  battleModes[11] = { hasNext: () => hasNext };
  endBattle(played(), false);
  const end = { uuid: '', mapId: DRILL, bWin, rewards: [], beforeEndLevel: 0, beforeEndExp: 0, battleInfo: null };
  send.mock.calls[0]![2](end satisfies BattleEndInfo, {});
  await opened(FOLDER + screen);
  expect(left).toHaveBeenCalledTimes(times);
});
