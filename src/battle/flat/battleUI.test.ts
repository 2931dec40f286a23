import { beforeEach, expect, test } from 'vitest';
import { reportOf } from '@/testing/report';
import { open, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import '@/devtools';
import { tap } from '@/engine';
import { BattleData } from '../BattleData';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { PlayBattleInfo } from '../PlayBattleInfo';
import { battleUI } from './battleUI';

const HUD = 'testScene/prefabs/battleUI';

const show = async (mapId: string, skillGroupIds: number[] = []) => {
  const shipData1 = { techId: 1, skillGroupIds, energy: 50 };
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{ shipData1 }], { mapId })));
  return (await open(HUD, 'Canvas')).getComponent(battleUI)!.$ui;
};

beforeEach(async () => {
  useTables({ mothership_skill: [1, 2, 3, 4].map((id) => ({ id, energy: 50 })) });
  await stage(HUD);
});

test.each([
  ['11_1_1', [1, 2, 3, 4, 5, 6], true, 4],
  ['11_1_1', [1, 2], true, 2],
  ['10_1_1', [], false, 0],
])('battle %s of a ship with the skills %j: skip %s', async (mapId, skills, canSkip, slots) => {
  const $ui = await show(mapId, skills);
  const shown = $ui._nodeShipSkillInfo.children.filter(({ name, active }) => active && /Icon_/.test(name));
  expect([$ui._btnSkip.active, $ui._nodeShipSkillInfo.active ? shown.length : 0]).toEqual([canSkip, slots]);
});

test('a battle that is skipped while it is paused goes on to its end', async () => {
  const { _btnSkip } = await show('11_1_1');
  BattleData.pause();
  tap(_btnSkip);
  expect([BattleData.timeScale, BattleInfoMgr.getCurPlayBattleInfo()!.isEnd()]).toEqual([BattleData.timeScale1, true]);
});
