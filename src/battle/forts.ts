import type { ItemAmount } from '@/bag/ItemAmount';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { BattleInfo } from './BattleInfo';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { type BattleMode, battleModes, type Fort } from './battleModes';

type Failed = (reply: RouteResponse) => void;

/** The rules and requests of a fort; `pveSubType` is 0 where there is only one. */
export interface FortRules extends Fort {
  challenge(pveSubType: number, failed: Failed): void;
  endChallenge(pveSubType: number, giveUp: boolean, done: (rewards: ItemAmount[]) => void, failed: Failed): void;
  getMaxWave(fbId: number): number;
  /** The fort's battles are over, and nothing is left to be given up. */
  isEndBattle(pveSubType: number): boolean;
}

/** Its battles go on wave after wave: the first report only shows both sides, and every other one comes as a push. */
export function addFort(scene: BATTLE_SCENE, rules: FortRules, more: Pick<BattleMode, 'back' | 'hasNext'> = {}): void {
  const isOnlyShown = (report: BattleInfo | undefined) =>
    BattleStateMgr.isPlayingBattleScene(scene) && Boolean(report?.c_fortBeforeBattle);

  battleModes[scene] = {
    ...more,
    fort: rules,
    getMaxWave: ({ fortInfo }) => rules.getMaxWave(fortInfo!.fbId),
    nextWave: ({ fortInfo }, failed) => rules.challenge(fortInfo!.pveSubType, failed),

    start: () => BattleSceneStartMgr.fortBeforeChallenge(scene),

    next(_place, answered) {
      BattleSceneStartMgr.fortBeforeChallenge(scene, true, (reply) => {
        if (reply.code === 200) BattleSceneStartMgr.fortChallenge();
        answered(reply);
      });
      return true;
    },

    end({ place }, settled, failed) {
      rules.endChallenge(place.fortInfo!.pveSubType, false, (rewards) => settled({ rewards }), failed);
    },

    giveUp({ fortInfo }, done, failed) {
      const { pveSubType } = fortInfo!;
      const report = BattleInfoMgr.getCurPlayBattleInfo()?.getBattleInfo();
      if (isOnlyShown(report) && rules.isEndBattle(pveSubType)) done([]);
      else rules.endChallenge(pveSubType, true, done, failed);
    },
  };
}
