import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import { showQueueBadge } from './queueBadge';

/** A unit of a preset, marked when it stands in the line-up already. */
@component('embattleFormationHero')
export class embattleFormationHero extends DizaView<EmbattleHeroInfo> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.embattle_changeHeros, this.updateUI, this);
    super.start();
  }

  protected show({ id, idAlias, level, syncLevel, star, c_isTry }: EmbattleHeroInfo): void {
    const { _itemIconPrefab, _imgTry, _imgSelect, _imgQueue, _labQueue } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, heroLevel: level, heroSyncLevel: syncLevel, fixedStar: star });
    _imgTry.active = Boolean(c_isTry);
    const queueId = CurEmbattleMgr.getQueueByIdAlias(idAlias);
    _imgSelect.active = queueId > 0;
    showQueueBadge(_imgQueue, _labQueue, queueId);
  }
}
