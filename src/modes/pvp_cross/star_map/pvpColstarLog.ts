/*
 * Shows three lists of events, one for each tab, and turns each event into a line with its time.
 * The lists belong to pvpColstarLogMgr, which also picks the words; here they are only read when a
 * tab is chosen.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { type ColstarEvent, pvpColstarLogMgr } from './pvpColstarLogMgr';

/**
 * Holds the getters, not their arrays: the manager puts new arrays in place when it clears, and a
 * kept one would go stale.
 */
const LISTS: Readonly<Record<string, () => readonly ColstarEvent[]>> = {
  _tab1: pvpColstarLogMgr.getMyLogs,
  _tab2: pvpColstarLogMgr.getAllLogs,
  _tab3: pvpColstarLogMgr.getDispatchLogs,
};

/** What has happened in the star-map war: to the player, on the whole map, and to teams that others have sent. */
@component('pvpColstarLog')
export class pvpColstarLog extends Popup {
  start(): void {
    const { _events, _tabs, _empty } = this.$ui;
    useTabs(_tabs, '_tab1', (tab) => {
      const events = LISTS[tab]();
      // A copy, because the manager goes on adding to the array behind the getter.
      _events.$ScrollViewE.setScrollviewDatas([...events]);
      _events.$ScrollViewE.refreshScrollview();
      _empty.active = events.length === 0;
    });
  }
}

@component('pvpColstarLogItem')
export class pvpColstarLogItem extends DizaView<ColstarEvent> {
  protected show(event: ColstarEvent): void {
    const { str, params } = pvpColstarLogMgr.getLogsI18nInfo(event);
    const time = Invoke.userData.getServerMomentBy(event.data.createTime ?? 0);
    this.$ui._labTime.$Label.string = time.format('YYYY.MM.DD HH:mm:ss');
    this.$ui._labEvent.$i18nLabel.init(str, params);
  }
}
