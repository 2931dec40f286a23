/*
 * Shows a relic in its final state, whatever the player has reached: name, icon, stars and gains
 * are all drawn from the entry passed in, and no player record is read.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import '@/ui/widgets/starsMaxPrefab';
import './relicGains';
import type { RelicListEntry } from './remainsHelper';

/** What a relic will give once it has all its stars and is awakened. */
@component('remainsAwakenPreviewPrefab')
export class remainsAwakenPreviewPrefab extends PopupView<Pick<RelicListEntry, 'id' | 'name' | 'max_star'>> {
  protected show({ id, name, max_star }: Pick<RelicListEntry, 'id' | 'name' | 'max_star'>): void {
    const { _nickName, _itemIconPrefab, _starsMaxPrefab, _gains } = this.$ui;
    _nickName.$i18nLabel.init(name);
    Invoke.Bag.setQualityColor(_nickName, id);
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    // Star and maximum are the same number, so the row is full, and red as for an awakened relic.
    _starsMaxPrefab.$starsMaxPrefab.setData({ star: max_star, max: max_star, bRedStar: true });
    _gains.$relicGains.setData({ id, star: max_star, isAwakened: true });
  }
}
