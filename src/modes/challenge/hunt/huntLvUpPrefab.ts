import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { onMissed } from '@/net/missed';
import { Popup } from '@/ui/screens/Popup';
import './huntLvUpItemPrefab';
import { huntRedHelper } from './huntRedHelper';
import { huntRules } from './huntRules';

const RACES = [1, 2, 3, 6, 4, 5];

/** The camps of the races: each level strengthens all who hunt and are of that race. */
@component('huntLvUpPrefab')
export class huntLvUpPrefab extends Popup {
  start(): void {
    const { _itemNum, _list } = this.$ui;
    _itemNum.$itemNum.setData({ id: huntRules.coinId });
    _list.$ScrollViewE.initScrollview(RACES, 'huntLvUpItemPrefab');
    const refresh = () => _list.$ScrollViewE.refresh();
    Invoke.Event.on(EventKeyEnum.HUNT_LEVEL_UP, refresh, this);
    onMissed(this, refresh);
    huntRedHelper.setLevelUpFirst(false);
  }
}
