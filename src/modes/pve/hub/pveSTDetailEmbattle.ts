/*
 * Lists the star conditions of the level that is being prepared for and marks those that the
 * current line-up meets. The list is built once from the embattle parameters; after that, each row
 * listens for changes of heroes by itself and judges its own condition against a freshly counted
 * line-up.
 */
import { countBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { starsOfLevel } from './levelStars';
import { pveConStarHelper, type StarProgressMap } from './pveConStarHelper';
import { showCondition } from './starConditions';

const COLORS = { met: hex('#FF9B2F'), unmet: hex('#FFFFFF') };

/** Beside a line-up: what the stars of the level take. */
@component('pveSTDetailEmbattle')
export class pveSTDetailEmbattle extends Diza {
  start(): void {
    const { battleScene, pveSceneParam } = CurEmbattleMgr.getCurEmbattleParam() ?? {};
    const ids = pveSceneParam ? starsOfLevel(battleScene, pveSceneParam.pveSubType, pveSceneParam.pveFloor) : [];
    this.$ui._Layout.$ScrollViewE.initScrollview(ids, 'pveSTDetailEmbattleItem');
  }
}

/** One condition, which follows the line-up. */
@component('pveSTDetailEmbattleItem')
export class pveSTDetailEmbattleItem extends DizaView<number> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.embattle_changeHeros, this.updateUI, this);
    super.start();
  }

  protected show(conditionId: number): void {
    const isMet = pveConStarHelper.isReachCondition(conditionId, lineUpNow());
    showCondition(this.node, conditionId, isMet, COLORS);
  }
}

/** Nothing is damaged yet, and those are there who stand in the first queue. */
function lineUpNow(): StarProgressMap {
  const aliases = CurEmbattleMgr.getCurBattleData_heroIdAliasList(1);
  // Aliases without hero info are dropped here, as the counts below read `race` and `job` of each
  // unit.
  const units = aliases.flatMap((alias) => CurEmbattleMgr.getEmbattleHeroInfoByIdAlias(alias) ?? []);
  // Races 2, 2 and 4 are counted as { 2: 2, 4: 1 } under key 5, and jobs likewise under 6.
  return { 3: 1, 5: countBy(units, ({ race }) => race), 6: countBy(units, ({ job }) => job) };
}
