import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import type { AttrMap, HeroRecord } from '../data/HeroRecord';
import { MAIN_ATTRS, showGrowth } from './showGrowth';

interface StarRise {
  /** The unit as it was. */
  heroInfo: HeroRecord;
  property_old: AttrMap;
  property_new: AttrMap;
}

/** Celebrates a unit's new star. */
@component('card_star_success')
export class card_star_success extends ResultView<StarRise> {
  protected show({ heroInfo: { id, skin, star }, property_old, property_new }: StarRise): void {
    const { _heroItemPrefab, _starsPrefab_before, _starsPrefab_after, _attrs } = this.$ui;
    _heroItemPrefab.$heroItemPrefab.setData({ id, skin, isShowName: true });
    _starsPrefab_before.$starsPrefab.setStar(star);
    _starsPrefab_after.$starsPrefab.setStar(star + 1);
    showGrowth(_attrs.children, MAIN_ATTRS, property_old, property_new);
  }
}
