import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { EmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { RankType } from '@/rankings/rankTypes';
import { type FortStore, KIND } from './FortStore';
import { pveFortHelper } from './pveFortHelper';
import { pveSoloFortHelper } from './pveSoloFortHelper';

/** A form of the forts: 0 for a whole line-up, 1 for three units. */
export type Model = 0 | 1;

interface FortModel {
  store: FortStore;
  scene: BATTLE_SCENE;
  ranking: RankType;
  /** Text keys: its name, and when it can be attacked. */
  name: string;
  opens: string;
  limits: Partial<EmbattleParam>;
}

const FEATURE = 103;

export const MODELS: Readonly<Record<Model, FortModel>> = {
  0: {
    store: pveFortHelper,
    scene: BATTLE_SCENE.PVE_FORT,
    ranking: RankType.teamForts,
    name: '13_pveSpaceWarp15',
    opens: '13_pveSpaceWarp4',
    limits: {},
  },
  1: {
    store: pveSoloFortHelper,
    scene: BATTLE_SCENE.PVE_SOLO_FORT,
    ranking: RankType.squadForts,
    name: '13_pveSpaceWarp14',
    opens: '13_pveSpaceWarp5',
    limits: { pos_limit: [2, 5, 8], heroCount_limit: 3, formation_limit: [4] },
  },
};

/** A reward for passing a wave. */
export interface FortWaveRewardEntry {
  wave: number;
  reward: { id: number; num: number };
  isReceive: boolean;
}

export class pveSpaceWarpHelper {
  /** The form that can be attacked now. */
  static getCurOpenType = (): Model => pveFortHelper.getPveFortData().openModel ?? 0;

  /** Sweeps for three units come out of those that the others have left. */
  static getSweepsLeft(model: Model): number {
    const [group, solo] = [MODELS[0].store, MODELS[1].store];
    const used = group.getSweepNum() + (model === 1 ? solo.getSweepNum() : 0);
    return Math.max(0, group.getSweepMax() - used);
  }

  static canSweep(model: Model): boolean {
    return MODELS[model].store.getCurHookItemsByType(KIND).length > 0 && pveSpaceWarpHelper.getSweepsLeft(model) > 0;
  }

  /** What the waves of a floor bring, and what of it the player has. */
  static getRewards(model: Model, floor: number): FortWaveRewardEntry[] {
    const { store } = MODELS[model];
    const current = store.getCurFloorByType(KIND);
    const passed = floor < current ? Number.POSITIVE_INFINITY : store.getCurFloorFinishWaveByType(KIND);
    return store.rowsOf(KIND).flatMap((row) => {
      const [reward] = row.pass_item || [];
      if (row.floor !== floor || !reward) return [];
      return { wave: row.wave, reward, isReceive: floor <= current && passed >= row.wave };
    });
  }
}

/** Asked with the scene of a form it counts that one alone. */
ReminderProxy.registerCommand(Red.fortSweep, (scene?: BATTLE_SCENE) => {
  const models = ([0, 1] as const).filter((model) => !scene || MODELS[model].scene === scene);
  return UnlockManager.getInstance().isUnlockByCfgId(FEATURE) && models.some(pveSpaceWarpHelper.canSweep) ? 1 : 0;
});
for (const fort of ['pveFortData', 'pveFortSoloData'] as const) recountWith(fort, Red.fortSweep);
