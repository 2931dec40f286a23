import type { ItemAmount } from '@/bag/ItemAmount';
import { requestRewards } from '@/bag/requestRewards';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import '../data/CardManager';
import type { HeroRecord } from '../data/HeroRecord';
import { levelCapOfStar } from '../data/heroGrowth';
import { unitChanged } from '../unitNews';
import { ResetPreview } from './ResetPreview';

/** Takes a unit back to the star that it began with; the server knows what that returns. */
@component('asInitPreviewPrefab')
export class asInitPreviewPrefab extends ResetPreview {
  protected show({ id, idAlias: heroId, level }: HeroRecord): void {
    const star = Invoke.Card.GetStarById(id);
    this.showChange({ star, level: Math.min(level, levelCapOfStar(star)) });
    ask<{ rewards?: ItemAmount[] }>('game.assemblyCenterHandler.preReSetStar', { heroId }, (result) => {
      if (this.isValid) this.showReturns(result?.rewards ?? []);
    });
  }

  _onQureTouchEnd(): void {
    if (!this.unit) return;
    const { idAlias } = this.unit;
    requestRewards('game.assemblyCenterHandler.reSetStar', { heroId: idAlias }, () => {
      Invoke.Event.emit(EventKeyEnum.ASSEMBLING_REDUCTION_TAG, 1);
      unitChanged(idAlias);
      if (this.isValid) this.node.destroy();
    });
  }
}
