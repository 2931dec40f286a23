import { useDemo } from '@demo/testing';
import { expect, test } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { login } from '@/testing/login';
import { reportOf, strike } from '@/testing/report';
import { open, stage } from '@/testing/stage';

const HUD = 'battle3dScene/prefabs/battle3dUI/battle3dUI';

await useDemo();

test('a battle that is taken up again says in which round it is', async () => {
  await login();
  const recordArr = [{ round: 1 }, strike(1), { round: 2 }, strike(1), { round: 3 }, strike(1)];
  const info = new PlayBattleInfo(reportOf([{ recordArr }]));
  info.setPlayProgress({ battleSkillCount: 2 });
  BattleInfoMgr.setCurPlayBattleInfo(info);
  await stage(HUD);
  const hud = await open(HUD);
  expect(hud.findDescendant('_labRound')!.$Label.string).toBe('第2回合');
});

test.each([
  ['stand over a battle', '11_3_7', true],
  ['are hidden where they bring nothing', '34_1_1', false],
])('the races of both sides %s', async (_, mapId, areShown) => {
  await login();
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{}], { mapId })));
  await stage(HUD);
  const hud = await open(HUD);
  expect([1, 2].map((side) => hud.findDescendant(`_imgHalo_${side}`)!.active)).toEqual([areShown, areShown]);
});
