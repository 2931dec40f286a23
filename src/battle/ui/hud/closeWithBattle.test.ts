import { useDemo } from '@demo/testing';
import { expect, test } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { open, stage } from '@/testing/stage';

const HUD = 'battle3dScene/prefabs/battle3dUI/';

await useDemo();

test.each([
  `${HUD}battleHalo`,
  `${HUD}battle3dStatus`,
  `${HUD}battle3dBuffList`,
  'mainScene/prefabs/pveSpaceWarp/pveSWSkillList',
])('%s closes once the battle that it is about is over', async (path) => {
  await stage(path);
  const dialog = await open(path);
  expect(dialog.isValid).toBe(true);
  Invoke.Event.emit(EventKeyEnum.battle_end, BattleInfoMgr.getCurPlayBattleInfo()!);
  engine.step(0);
  expect(dialog.isValid).toBe(false);
});
