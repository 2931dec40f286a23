import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { whenOutdated } from '@/net/missed';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { pvpDuelHelper } from './pvpDuelHelper';

const PREFABS = 'mainScene/prefabs/';
const PAGES = {
  interact: { button: '_btnInteract', root: '_rootInteract', prefab: 'pvpDuelInteract/pvpDuelInteract' },
  hall: { button: '_btnHall', root: '_rootHall', prefab: 'pvpDuelHall/pvpDuelHall' },
  schedule: { button: '_btnSchedule', root: '_rootSchedule', prefab: 'pvpDuelSchedule/pvpDuelSchedule' },
  /** Takes the place of the match until the week's duel opens. */
  wait: { button: '_btnInteract', root: '_rootWait', prefab: 'pvpDuelInteract/pvpDuelInteractWait' },
} as const;
type Page = keyof typeof PAGES;

/** The duel's own screen: the match that goes on, the hall, the timetable, and the way to the palace. */
@component('pvpDuel')
export class pvpDuel extends FullScreen {
  private tab: Exclude<Page, 'wait'> = 'interact';
  private shown: Page | null = null;

  /** May come before the start or later. */
  setSelectTab(tab: Exclude<Page, 'wait'>): void {
    this.tab = tab;
    this.updateUI();
  }

  start(): void {
    this.$ui._btnInteract.$Reminder.refreshReminder(Red.pvpDuelInteract);
    this.$ui._btnPalace.$Reminder.refreshReminder(Red.pvpDuelPalace);
    askUntilKnown(this, (answered) => pvpDuelHelper.requestGussInfo(() => answered() && this.updateUI()));
    // What was pushed while the connection was away is lost, and each week has a duel of its own.
    whenOutdated(this, this.reload);
    // The player's own match tells how strong he is.
    onUserChange(this, ['combat'], this.reload);
    this.schedule(this.updateUI, 1);
    this.updateUI();
  }

  @isComponentValid()
  private reload(): void {
    pvpDuelHelper.requestGussInfo(() => pvpDuelHelper.announceAll());
  }

  /** All pages show the match's record, so they wait for it. */
  @isComponentValid()
  updateUI(): void {
    if (!this.isStarted || !pvpDuelHelper.getGussInfo()) return;
    // Read first, as testers may have it begin now.
    const { startTime } = pvpDuelHelper.getMatchTimeInfo();
    const isWaiting = Invoke.userData.getServerTime() < startTime;
    const page = this.tab === 'interact' && isWaiting ? 'wait' : this.tab;
    if (page === this.shown) return;
    this.shown = page;
    this.$ui[PAGES[page].button].$Toggle.isChecked = true;
    // Pages that were open before ask anew.
    connectorHelper.freely(() => {
      for (const { root } of Object.values(PAGES)) this.$ui[root].active = root === PAGES[page].root;
    });
    const { root, prefab } = PAGES[page];
    Invoke.Loader.loadPrefabOnce(PREFABS + prefab, this.$ui[root]);
  }

  _onBtnInteractTouchEnd(): void {
    this.setSelectTab('interact');
  }

  _onBtnHallTouchEnd(): void {
    this.setSelectTab('hall');
  }

  _onBtnScheduleTouchEnd(): void {
    this.setSelectTab('schedule');
  }

  _onBtnPalaceTouchEnd(): void {
    openWanted(`${PREFABS}pvpDuelPalace/pvpDuelPalacePrefab`, 'TopFullScreen');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'pvpHub_duel', isI18nTitle: true, strText: 'duel_help', isI18nText: true });
  }
}
