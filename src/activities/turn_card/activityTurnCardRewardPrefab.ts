/*
 * Fills one entry of the floor's reward list; `left` is worked out beforehand by `showRewards` in
 * TurnCardPage.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { CardGroup } from './cards';

/** What some cards of the floor hold, and how many of them are left. */
@component('activityTurnCardRewardPrefab')
export class activityTurnCardRewardPrefab extends DizaView<CardGroup & { left: number }> {
  protected show({ reward, below, left }: CardGroup & { left: number }): void {
    const { _itemIconPrefab, _name, _num, _get } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
    _name.$i18nLabel.init(Invoke.Bag.GetNameById(reward.id));
    _num.$Label.string = `${left}/${below}`;
    // With 4 such cards and 3 of them turned the label reads 1/4 and this stays hidden; at 0/4 it
    // appears.
    _get.active = left === 0;
  }
}
