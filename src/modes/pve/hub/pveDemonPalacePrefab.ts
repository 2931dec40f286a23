/*
 * Lists the timed modes of one set under the title of that set. The set comes through
 * `setPveType`, which may be called before or after `start`; whichever is later draws the list
 * with the set known. The end of a battle redraws the list without scrolling.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProxy } from '@/player/ReminderProxy';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { FullScreen } from '@/ui/screens/FullScreen';
import { UIHelper } from '@/ui/UIHelper';
import './pveDemonPalaceItem';
import { redsOf, TIMED_MODES, TIMED_SETS, type TimedMode, type TimedSet } from './timedModes';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveDemonPalacePrefab: pveDemonPalacePrefab;
  }
}

/** The modes behind one of the hub's cards, many of which are open only at times. */
@component('pveDemonPalacePrefab')
export class pveDemonPalacePrefab extends FullScreen {
  private set?: TimedSet;

  setPveType(set: TimedSet): void {
    this.set = set;
    if (this.isStarted) this.begin();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.endBattle_callback, this.refresh, this);
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
    this.begin();
  }

  private begin(): void {
    this.refresh();
    // Has to follow `refresh`, which fills the list that is scrolled here to a mode with a
    // reminder.
    scrollToDot(this.$ui._cards, this.modes, (mode) => ReminderProxy.getReminderCount(redsOf(mode)) > 0);
  }

  private get modes(): readonly TimedMode[] {
    return TIMED_MODES.filter(({ set }) => set === this.set);
  }

  private refresh(): void {
    // `start` can get here before a set is chosen; there is no title or list to draw yet.
    if (!this.set) return;
    this.$ui._lblTitle.$i18nLabel.init(TIMED_SETS[this.set]);
    this.$ui._cards.$ScrollViewE.initScrollview(this.modes, 'pveDemonPalaceItem');
  }
}
