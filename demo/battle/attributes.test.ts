import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { useDemo } from '../testing';
import { fightBattle } from './battles';
import { npcGroup } from './monsters';

const demo = await useDemo({ log: () => {} });

test('a beginner’s units fight with the hull that their screen shows', async () => {
  await login('newcomer');
  const { heroDataArr1 } = fightBattle(demo.player('newcomer'), '1_10101_1_0', npcGroup(1)).result[0]!;
  const shown = () =>
    heroDataArr1!.map((unit) => Math.round(Invoke.heroData.getDataByIdAlias(unit!.idAlias)!.attr!.hpMax!));
  await expect.poll(shown).toEqual(heroDataArr1!.map((unit) => unit!.hpMax));
});
