/*
 * Shows one cell for each race's camp, along with the player's coins. Whenever a cell reports a
 * level-up, all cells are refreshed.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { Popup } from '@/ui/screens/Popup';
import './huntLvUpItemPrefab';
import { huntRedHelper } from './huntRedHelper';
import { huntRules } from './huntRules';

/**
 * The order in which the camps are listed, which isn't that of the ids.
 */
const RACES = [1, 2, 3, 6, 4, 5];

/** The camps of the races: each level strengthens all who hunt and are of that race. */
@component('huntLvUpPrefab')
export class huntLvUpPrefab extends Popup {
  start(): void {
    const { _itemNum, _list } = this.$ui;
    _itemNum.$itemNum.setData({ id: huntRules.coinId });
    _list.$ScrollViewE.initScrollview(RACES, 'huntLvUpItemPrefab');
    Invoke.Event.on(EventKeyEnum.HUNT_LEVEL_UP, this.updateUI, this);
    // Opening the screen is enough to clear this flag; no level has to be bought.
    huntRedHelper.setLevelUpFirst(false);
  }

  protected updateUI(): void {
    this.$ui._list.$ScrollViewE.refresh();
  }
}
