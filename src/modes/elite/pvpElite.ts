import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { pvpEliteHelper } from './pvpEliteHelper';

const PREFABS = 'mainScene/prefabs/';
const TABS = {
  hall: {
    toggle: '_btnMatchHall',
    root: '_pvpEliteHallRoot',
    prefab: 'pvpEliteHall',
    help: 'pve_explain_1',
    reds: [Red.pvpEliteMatch, Red.pvpEliteTask],
  },
  interact: {
    toggle: '_btnInteract',
    root: '_pvpEliteInteractRoot',
    prefab: 'pvpEliteInteract',
    help: 'pve_explain_2',
    reds: [Red.pvpEliteTask],
  },
  schedule: {
    toggle: '_btnMatchSchedule',
    root: '_pvpEliteScheduleRoot',
    prefab: 'pvpEliteSchedule',
    help: 'pve_explain_3',
    reds: [Red.pvpEliteMatch, Red.pvpEliteTask],
  },
} as const;
export type EliteTab = keyof typeof TABS;

/** The elite championship: its hall, the live room and the bracket. Whoever has it open hears of all that happens. */
@component('pvpElite')
export class pvpElite extends FullScreen {
  private selectTabName: EliteTab = 'hall';

  onLoad(): void {
    for (const { root } of Object.values(TABS)) this.$ui[root].active = false;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.pvpEliteGoInteract, this.onEventGoInteract, this);
    // A lost connection has left the channel, whatever page is shown.
    Invoke.Event.on(EventKeyEnum.login_succ, () => pvpEliteHelper.enterChannel(), this);
    pvpEliteHelper.enterChannel();
    pvpEliteHelper.checkSelfEnd();
    this.openSelectTab();
  }

  onDestroy(): void {
    pvpEliteHelper.exitChannel();
  }

  /** May come before the start or later. */
  setSelectTab(name: EliteTab): void {
    this.selectTabName = name;
    this.openSelectTab();
  }

  private openSelectTab(): void {
    if (!this.isStarted) return;
    this.$ui[TABS[this.selectTabName].toggle].$Toggle.isChecked = true;
    this.showTab(this.selectTabName);
  }

  private showTab(shown: EliteTab): void {
    this.selectTabName = shown;
    // Pages that were open before ask anew.
    connectorHelper.freely(() => {
      for (const [name, { root }] of Object.entries(TABS)) this.$ui[root].active = name === shown;
    });
    const { root, prefab, reds } = TABS[shown];
    if (shown === 'interact') pvpEliteHelper.visitLiveRoom();
    this.$ui._btnInteract.$Reminder.refreshReminder(reds);
    Invoke.Loader.loadPrefabOnce(`${PREFABS}${prefab}/${prefab}`, this.$ui[root]);
  }

  private onEventGoInteract(): void {
    this.setSelectTab('interact');
  }

  _onBtnMatchHallTouchEnd(): void {
    this.showTab('hall');
  }

  _onBtnInteractTouchEnd(): void {
    this.showTab('interact');
  }

  _onBtnMatchScheduleTouchEnd(): void {
    this.showTab('schedule');
  }

  _onBtnHelpTouchEnd(): void {
    const strText = TABS[this.selectTabName].help;
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }
}
