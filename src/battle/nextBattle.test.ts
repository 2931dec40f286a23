/*
 * Puts a bare mode in the registry whose `next` differs per case, plays a battle in that scene and
 * asks for the following one. However the request fails, the field prefab must be closed and no
 * battle may count as playing.
 */
import { afterEach, expect, test } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { battleOf, play } from '@/testing/battle';
import { reportOf } from '@/testing/report';
import { useTables } from '@/testing/tables';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { type BattleMode, battleModes } from './battleModes';

const DRILL = BATTLE_SCENE.PVE_VIR;
const FIELD = 'battle3dScene/prefabs/battle3dMain';

// The registry is shared by the module, so the entry would otherwise outlive its case.
afterEach(() => delete battleModes[DRILL]);

test.each<[string, BattleMode['next'], number]>([
  [
    'is refused',
    (_place, answered) => {
      answered({ code: 500 });
      return true;
    },
    0.1,
  ],
  ['never comes', () => true, 15.1],
  ["isn't there", () => false, 0.1],
])('nobody is left on the field when the next battle %s', async (_, next, seconds) => {
  useTables({
    hero: [1001, 1002].map((id) => ({ id, spineBones: 'unit', model_scale: 1, race: 1 })),
    spineAnimetor: [],
  });
  battleModes[DRILL] = { next };
  await battleOf(reportOf());
  BattleSceneStartMgr.setNotifyBattle(false, true);
  BattleSceneStartMgr.goNextBattle('11_3_7');
  // A mode that returns true but never answers is given 15.1 seconds; the other two cases settle
  // within 0.1.
  await play(seconds);
  expect([Invoke.Loader.isOpenPrefab(FIELD), BattleStateMgr.isPlayingBattle()]).toEqual([false, false]);
});
