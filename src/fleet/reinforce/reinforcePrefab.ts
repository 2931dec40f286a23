/*
 * Shows five tabs under one full screen and loads the prefab of each when it is first opened.
 * `TABS` drives it all: a toggle leads to `openSub`, which picks the prefab and the help, and
 * `start` hangs the red dots on the toggles. The counters at the top are filled through the
 * `reinforce_items` event, so the hub needn't know what a tab wants to show.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';

interface Tab {
  prefab: string;
  reds: readonly Red[];
  /** The text key of what its help says. */
  help?: string;
}

const FOLDER = 'mainScene/prefabs/carrierPrefab/reinforce/';
const COUNTERS = [0, 1, 2];

/**
 * The keys are also the numbers in the node names `_toggle1` to `_toggle5` and `_rootSub1` to
 * `_rootSub5`, so both have to change together.
 */
const TABS: Record<number, Tab> = {
  1: { prefab: 'reinforceBase', reds: [Red.reinforceOrder, Red.reinforceBaseUp], help: 'reinforce_71' },
  2: {
    prefab: 'reinforceBuild',
    reds: [Red.reinforceBuildFree, Red.reinforceBuild1, Red.reinforceBuild10, Red.reinforceBuildReward],
    help: 'reinforce_72',
  },
  3: { prefab: 'reinforceList', reds: [Red.CarrierReinforce] },
  4: { prefab: 'reinforceBond', reds: [Red.REINFORCEFETTERTAB], help: 'reinforce_73' },
  5: { prefab: 'reinforceResolve', reds: [], help: 'reinforce_74' },
};

/** The reinforcement robots of the ship: their base, how they are drawn and developed, their bonds and what is left. */
@component('reinforcePrefab')
export class reinforcePrefab extends FullScreen {
  openSubId = 1;

  start(): void {
    AudioMgr.getInstance().playSound('common_enter');
    // Subscribed before the first tab is opened, so that none of its events is missed.
    Invoke.Event.on(EventKeyEnum.reinforce_items, this.showCounters, this);
    for (const [id, { reds }] of Object.entries(TABS)) this.$ui[`_toggle${id}`].$Reminder.refreshReminder(reds);
    this.showCounters([]);
    this.$ui._toggle1.$Toggle.isChecked = true;
    this.openSub(1);
  }

  private showCounters(items: readonly number[]): void {
    // Counters beyond the end of the list are emptied: one item fills the first and clears the
    // other two.
    for (const i of COUNTERS) this.$ui[`_itemNum${i}`].$itemNum.setData(items[i] ? { id: items[i] } : null);
  }

  openSub(id: number): void {
    this.openSubId = id;
    const { prefab, help } = TABS[id];
    this.$ui._btnHelp.active = help !== undefined;
    const root = this.$ui[`_rootSub${id}`];
    if (!root) return;
    // Tabs are hidden, not destroyed, so they keep their content for the next visit.
    for (const other of root.parent!.children) other.active = other === root;
    Invoke.Loader.loadPrefabOnce(`${FOLDER}${prefab}/${prefab}`, root);
  }

  _onToggle1TouchEnd(): void {
    this.openSub(1);
  }

  _onToggle2TouchEnd(): void {
    this.openSub(2);
  }

  _onToggle3TouchEnd(): void {
    this.openSub(3);
  }

  _onToggle4TouchEnd(): void {
    this.openSub(4);
  }

  _onToggle5TouchEnd(): void {
    this.openSub(5);
  }

  _onBtnHelpTouchEnd(): void {
    const { help = '' } = TABS[this.openSubId];
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: help, isI18nText: true });
  }
}
