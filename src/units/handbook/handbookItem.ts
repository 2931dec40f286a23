/*
 * Draws one cell of the collection list and opens the unit's details on a tap. What it shows hangs
 * on the unit's collection record: without one the cell is masked and a tap only brings a hint.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { showLevelBar } from '@/ui/widgets/levelBar';
import '../cells/heroItemPrefab';
import { canRise, collectedOf, nextLevelOf } from './collection';
import type { handbookHerosPrefab } from './handbookHerosPrefab';

const DETAILS = 'mainScene/prefabs/handbookPrefab/handbookHerosPrefab';

/** A unit of the collection, with its level and what it has come to; dark until the player has met it. */
@component('handbookItem')
export class handbookItem extends DizaView<number> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.HANDBOOK_LEVUP, this.refreshUI, this);
    super.start();
  }

  private refreshUI(id: number): void {
    // Each cell hears of every level-up, so all but the one concerned must ignore it.
    if (id === this.data) this.updateUI();
  }

  protected show(id: number): void {
    const { _heroItemPrefab, _img_collect_bg, _img_item_bg, _img_red, _img_card_mask } = this.$ui;
    const held = collectedOf(id);
    _heroItemPrefab.$heroItemPrefab.setData({ id, isShowName: true });
    // No record gives the mask and neither background, level 0 gives _img_item_bg, and a higher
    // level gives _img_collect_bg.
    _img_card_mask.active = !held;
    _img_collect_bg.active = Boolean(held?.lev);
    _img_item_bg.active = held?.lev === 0;
    _img_red.active = canRise(id);
    if (!held) return;
    // With 40 points and 30 needed the bar gets 30 of 30; at the top it gets 0 of 0.
    const need = nextLevelOf(id)?.lev_exp ?? 0;
    this.$ui._level.$Label.string = `${held.lev}`;
    showLevelBar(this.$ui._progressBar, this.$ui._progress, Math.min(held.exp, need), need);
  }

  _onTouchEnd(): void {
    if (!this.data) return;
    // The list and the place in it go along so that the popup can page through the units.
    if (collectedOf(this.data)) openScreen<handbookHerosPrefab>(DETAILS, 'Canvas', this.data, this.index, this.datas);
    else TooltipText.i18nShow('11_handbook7');
  }
}
