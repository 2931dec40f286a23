/*
 * Fills both lists from one reading of the hunt record and then just switches between them by tab.
 * `start` hands the rows to the scroll views before it calls the base class, since `show` reads
 * their lengths to decide whether the notice for an empty list appears.
 */
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { huntData } from './huntData';
import './huntShopItemPrefab';
import './huntTreasureItemPrefab';

const TABS = ['_traits', '_treasures'] as const;

/** What the player has gathered in the hunt: the traits that were bought, and the treasures. */
@component('huntTreasureHousePrefab')
export class huntTreasureHousePrefab extends PopupView<number> {
  /** The tab to begin with. */
  data = 0;

  start(): void {
    const { buyBuffArr = [], treasureArr = [] } = huntData.getHuntInfo() ?? {};
    const { _listTraits, _listTreasures } = this.$ui;
    const traits = buyBuffArr.map((trait) => ({ ...trait, isSelect: false }));
    // With `isSelect` false a treasure cell hides its button, so what is owned can be looked at
    // but not chosen again.
    const treasures = treasureArr.map((treasureId) => ({ treasureId, isSelect: false }));
    _listTraits.$ScrollViewE.initScrollview(traits, 'huntShopItemPrefab');
    _listTreasures.$ScrollViewE.initScrollview(treasures, 'huntTreasureItemPrefab');
    super.start();
  }

  protected show(first: number): void {
    const { _tabs, _listTraits, _listTreasures, _none } = this.$ui;
    // An index without a tab falls back to the traits: 2 finds nothing in `TABS`, so `TABS[0]` is
    // taken.
    useTabs(_tabs, TABS[first] ?? TABS[0], (tab) => {
      const list = tab === '_traits' ? _listTraits : _listTreasures;
      _listTraits.active = list === _listTraits;
      _listTreasures.active = list === _listTreasures;
      _none.active = list.$ScrollViewE.getScrollviewDatas().length === 0;
    });
  }
}
