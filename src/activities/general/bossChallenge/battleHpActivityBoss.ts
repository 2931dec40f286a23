import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { BossTiers } from '@/battle/ui/effects/BossTiers';
import { damageTiers } from '@/battle/ui/effects/damageTiers';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { bossChallengeData } from './bossChallengeData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleHpActivityBoss: battleHpActivityBoss;
  }
}

/** The damage done to an activity's boss so far; every reward that it reaches flies into a stack of boxes. */
@component('battleHpActivityBoss')
export class battleHpActivityBoss extends BossTiers {
  protected override readonly staysFull = true;

  start(): void {
    super.start();
    const activityId = this.findActivity();
    if (!activityId) {
      this.node.active = false;
      return;
    }
    const limits = damageTiers(activityId).map(({ damage }) => damage);
    this.follow(limits, EventKeyEnum.battle_damage_activity_boss);
    const picture = bossChallengeData.getConfig(activityId, 'picture');
    const head = Invoke.Config.getRowAttr('monster', 'bid', picture, 'head', true, true);
    if (head) Invoke.Loader.loadSpriteFrame(`$bundleBattle/bossHPHead/${head}`, this.$ui._head.$Sprite);
  }

  private findActivity(): number {
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    const info = place?.activityBossInfo ?? place?.activityKillBoss;
    if (!info) logger.error(this, 'battleHpActivityBoss: activityBossInfo is null');
    else if (ActivityHelper.getActivityInfoById(info.activityId)) return info.activityId;
    else logger.error(this, 'battleHpActivityBoss: activityInfo is null');
    return 0;
  }
}
