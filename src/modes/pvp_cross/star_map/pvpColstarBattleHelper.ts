/*
 * Carries an attack from the chosen team to its settlement. `attack` asks the server directly for
 * an empty point and otherwise goes through `BattleSceneStartMgr.fight`. Loading the module also
 * registers the checks for the line-up screen and the `start`, `end` and `back` steps of this
 * battle scene, so it has to be imported before such a battle begins.
 */
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { embattleParamAddDefault } from '@/formation/EmbattleParam';
import { lineUpModes } from '@/formation/lineUpModes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData, STAR_MAP } from './pvpColstarData';
import { pvpColstarNet } from './pvpColstarNet';

const SCENE = BATTLE_SCENE.PVP_COLSTAR;
const MODE = BATTLE_MODE.ATTACK;

/** The battles of the star-map war, which teams fight as they were saved. */
export class pvpColstarBattleHelper {
  /** Attacks a point, or takes it if nobody stands there. A battle that was left is taken up again first. */
  static attack(strongPointId: number, teamIndex: number): void {
    if (BattlingDataMgr.checkBackBattling(SCENE)) return;
    if (!pvpColstarData.isSelfTeamEnableAtkPoint(teamIndex, strongPointId)) return;
    if (Invoke.Bag.getPropertyCount(cfg.getAtkTokenId()) < 1) TooltipText.i18nShow('colstar_atk_no');
    else if (pvpColstarData.getPointTeamCount(strongPointId) === 0) {
      pvpColstarNet.challengeNullPoint(strongPointId, teamIndex);
    } else {
      // Travels with the line-up, because `start` below needs both ids and reads them without a
      // check.
      const pvpColstarInfo = { strongPointId, teamIndex };
      const lineUp = embattleParamAddDefault({ battleScene: SCENE, battleMode: MODE, pvpColstarInfo });
      BattleSceneStartMgr.fight(lineUp, true);
    }
  }
}

// Both run detached from their class; `checkAtkAndTips` allows that by naming `pvpColstarData`
// instead of `this`.
lineUpModes.checkStarPoint = pvpColstarData.checkAtkAndTips;
lineUpModes.takeStarPoint = pvpColstarNet.challengeNullPoint;

battleModes[SCENE] = {
  start({ pvpColstarInfo }, failed) {
    const { strongPointId, teamIndex: index } = pvpColstarInfo!;
    // Joins scene, point and team, so team 1 against point 2005 gives an id ending in `_2005_1`.
    const mapId = [SCENE, strongPointId, index].join('_');
    pvpColstarNet.challenge({ mapId, bSkip: 0, strongPointId, index, bBattle: 1 }, undefined, failed);
  },

  end({ uuid, mapId }, settled, failed) {
    // Renames `rewardArr` to `rewards`; without a `result`, `settled` gets `rewards` as undefined.
    pvpColstarNet.challengeSettlement(
      { uuid, mapId },
      ({ result }) => settled({ ...result, rewards: result?.rewardArr }),
      failed,
    );
  },

  back(_place, _settlement, done) {
    openWanted(STAR_MAP, 'TopFullScreen', done);
  },
};
