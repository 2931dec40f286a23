/*
 * Lists the recruited units and opens the details of one when it is tapped. The list is drawn at
 * the start and again when the hunt reports a change to its heroes. Each cell needs only the hero
 * id of its entry.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import './huntCallHeroPrefab';
import { huntData } from './huntData';
import { huntRules } from './huntRules';

const CAMPS = 'mainScene/prefabs/huntPrefab/huntLvUp/huntLvUpPrefab';

/** All who were recruited for the hunt, and the way to the camps that strengthen them. */
@component('huntHerosListPrefab')
export class huntHerosListPrefab extends Popup {
  start(): void {
    this.$ui._btnLvUp.$Reminder.refreshReminder(Red.HuntLevelUp);
    Invoke.Event.on(EventKeyEnum.HUNT_HERO_MAP, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    // Without hunt data the list is empty.
    this.$ui._list.$ScrollViewE.setScrollviewDatas(Object.values(huntData.getHuntInfo()?.heroMap ?? {}));
  }

  _onBtnLvUpTouchEnd(): void {
    // The check shows its own notice, so nothing more is said when the camps stay closed.
    if (!huntRules.isInLimitTimeWithTip()) openScreen(CAMPS, 'Canvas');
  }
}

@component('huntHerosListItemPrefab')
export class huntHerosListItemPrefab extends DizaView<{ heroId: number }> {
  protected show({ heroId }: { heroId: number }): void {
    this.$ui._huntCallHeroPrefab.$huntCallHeroPrefab.setData({ heroId });
  }

  _onTouchEnd(): void {
    // Uses the id the cell was last given, so a reused cell opens the unit it shows now.
    huntRules.showHerosDetails(this.data!.heroId);
  }
}
