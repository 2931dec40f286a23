/*
 * Builds the hub of the activity: two currency counters, three tabs, and a room for the panel of
 * the chosen tab. The names of the enum's members hold it together, as they name the tab nodes,
 * key the panel paths and reach the tab handler. The reminders are set and the score tab is chosen
 * before the tabs slide in; each choice then opens its panel with the id of the current activity.
 */
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/itemNum';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openActivityPanel } from '@/timed/openActivityPanel';
import { Help } from '@/ui/overlays/Help';
import { DizaView } from '@/ui/screens/DizaView';
import { showPanel } from '@/ui/widgets/showPanel';
import { useTabs } from '@/ui/widgets/tabs';
import { REINFORCEMENR, reinforcementHelper } from './reinforcementHelper';

const at = (path: string): string => `mainScene/prefabs/ActivityPrefab/${path}`;

/** By the names of the tabs. */
const PANELS: Record<string, string> = {
  [REINFORCEMENR[REINFORCEMENR.score]]: at('accumulatedPoints/accumulatedPointsPrefab'),
  [REINFORCEMENR[REINFORCEMENR.gift]]: at('reinforcement/reinforcementGiftPrefab'),
  [REINFORCEMENR[REINFORCEMENR.rank]]: at('reinforcement/reinforcementRanksPrefab'),
};

/** The points activity: what the points bring, its gifts and its ranking. */
@component('reinforcementPrefab')
export class reinforcementPrefab extends DizaView {
  start(): void {
    const { _fitScreenDigging, _itemNum1, _itemNum2, _tabs } = this.$ui;
    this.fitScreenDigging(_fitScreenDigging);
    _itemNum1.$itemNum.setData({ id: DIAMOND });
    _itemNum2.$itemNum.setData({ id: GOLD });
    // A numeric enum also maps back to its names, so `REINFORCEMENR[1]` is 'gift'. A child of
    // `_tabs` must bear that name, or the lookup gives nothing and the access to its reminder
    // throws.
    const markTab = (tab: REINFORCEMENR, red: Red): void =>
      _tabs.getChildByName(REINFORCEMENR[tab])!.$Reminder.refreshReminder(red);
    markTab(REINFORCEMENR.score, Red.AccumulatedPointReward);
    markTab(REINFORCEMENR.gift, Red.AccumulatedPointGift);
    useTabs(_tabs, REINFORCEMENR[REINFORCEMENR.score], (name) => this.openSelectPanel(name));
    this.slideIn();
  }

  /** What the opener says changes nothing here. */
  protected show(): void {}

  private openSelectPanel(name: string): void {
    // Looked up at each choice and not kept, so that once the activity is gone a tap on a tab
    // opens nothing.
    const activity = reinforcementHelper.getActivity();
    if (!activity) return;
    showPanel(this.$ui._NodeA, name, (room) => openActivityPanel(PANELS[name], activity.activityId, room));
  }

  /** The tabs come in from the left, one after the other. */
  private slideIn(): void {
    this.$ui._tabs.children.forEach((tab, index) => {
      // The place of rest has to be read before the tab is moved, as the tween brings it back
      // there. A tab 100 wide that rests at 50 starts from 50 - 300 = -250.
      const { x } = tab;
      tab.x = x - 3 * tab.width;
      // Each tab sets off 0.08 s after the one before it: the first waits 0.1 s, the third 0.26 s.
      tween(tab)
        .delay(0.1 + 0.08 * index)
        .to(0.5, { x }, 'quadOut')
        .start();
    });
  }

  _onBtnHelpTouchEnd(): void {
    const text = 'activityPonsumeHelpText1';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: text, isI18nText: true });
  }

  _onBtnHomeTouchEnd(): void {
    // Leaves through the event alone; unlike the close button, this does not destroy the node
    // itself.
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
