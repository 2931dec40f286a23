/*
 * Runs the bar that stays on the hunt's main screen while maps come and go. It shows the coins,
 * ties reminders to its buttons and opens the other screens of the hunt. One reminder depends on
 * passing time, so it is looked at again at a fixed interval.
 */
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/Reminder';
import '@/bag/itemNum';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { huntBattleHelper } from './huntBattleHelper';
import { huntRules } from './huntRules';

const FOLDER = 'mainScene/prefabs/huntPrefab/';
/** Seconds after which idle rewards may have come. */
const LOOKS = 10;

/**
 * Red dots by node name, each with the reminders that light it; the task button has two.
 */
const REDS = {
  _redCall: [Red.HuntFreeCall],
  _redHeros: [Red.HuntLevelUp],
  _redTask: [Red.HuntBOSSTask, Red.HuntTaskReward],
  _redHook: [Red.HuntHookTime],
};

/** What the hunt's main screen and its maps share: the coins, and the ways to all that strengthens those who hunt. */
@component('huntMainPublicPrefab')
export class huntMainPublicPrefab extends Diza {
  start(): void {
    this.$ui._itemNum.$itemNum.setData({ id: huntRules.coinId });
    for (const [name, types] of Object.entries(REDS)) this.$ui[name].$Reminder.refreshReminder(types);
    // Idle time grows without an event to tell of it, so the reminder is asked every 10 seconds.
    this.schedule(() => ReminderProxy.changeValue(Red.HuntHookTime), LOOKS);
  }

  _onBtnCallTouchEnd(): void {
    openScreen(`${FOLDER}huntCall/huntCallNormalPrefab`, 'Canvas');
  }

  _onBtnHerosTouchEnd(): void {
    huntRules.showRoster();
  }

  _onBtnTaskTouchEnd(): void {
    openScreen(`${FOLDER}hunTask/huntTaskPrefab`, 'Canvas');
  }

  _onBtnHookTouchEnd(): void {
    openScreen(`${FOLDER}huntHook/huntHookTimePrefab`, 'Canvas');
  }

  _onBtnTreasureTouchEnd(): void {
    openScreen(`${FOLDER}huntTreasure/huntTreasureHousePrefab`, 'Canvas');
  }

  _onBtnEmbattleTouchEnd(): void {
    // Opens the line-up for saving only, with no map or event to fight.
    huntBattleHelper.goHuntEmbattleOnlySave();
  }
}
