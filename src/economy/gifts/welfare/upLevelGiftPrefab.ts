import { sortBy } from 'es-toolkit';
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { OfferPanel } from '@/economy/recharge/OfferPanel';
import { component } from '@/engine';
import './upLevelGiftItemPrefab';
import { type LevelGiftRow, welfarePrefabHelper } from './welfarePrefabHelper';

/** Stands for VIP experience. */
const VIP_ITEM = 25;

/** What is still to be claimed first, by level. */
export const listLevelGifts = (): LevelGiftRow[] =>
  sortBy(welfarePrefabHelper.getConfig(), [(row) => Number(welfarePrefabHelper.isLevelClaimed(row)), 'level']);

/** The gifts for the player's levels, and how far the next VIP level is. */
@component('upLevelGiftPrefab')
export class upLevelGiftPrefab extends OfferPanel {
  onLoad(): void {
    showItemPicture(this.$ui._vip_icon.$Sprite, VIP_ITEM, true);
  }

  protected show(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(listLevelGifts());
    this.showVip();
  }

  private showVip(): void {
    const { _vip_level, _vip_exp, _pro1 } = this.$ui;
    const { vip, vipExp } = Invoke.userData.getVip();
    const needed = (level: number) => Invoke.Config.getRowAttr('vip', 'id', level, 'pay', true, true);
    const next = needed(vip + 1);
    const from = needed(vip) || 0;
    _vip_level.$Label.string = `${vip}`;
    _vip_exp.$Label.string = next ? `${vipExp}/${next}` : `${vipExp}`;
    const span = Math.max(0, (next ?? 0) - from);
    _pro1.$ProgressBar.progress = span ? Math.min(1, Math.max(0, vipExp - from) / span) : 1;
  }
}
