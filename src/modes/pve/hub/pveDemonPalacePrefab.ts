import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProxy } from '@/player/ReminderProxy';
import { FullScreen } from '@/ui/screens/FullScreen';
import { UIHelper } from '@/ui/UIHelper';
import './pveDemonPalaceItem';
import { redsOf, TIMED_MODES, TIMED_SETS, type TimedMode, type TimedSet } from './timedModes';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveDemonPalacePrefab: pveDemonPalacePrefab;
  }
}

/** So many cards are seen whole before the list is scrolled. */
const IN_SIGHT = 4;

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
    UIHelper.addButtonClickSound(this.$ui._btnBack!, musicType.btn_return);
    this.begin();
  }

  /** A red dot may have led here, to a card that is out of sight. */
  private begin(): void {
    this.refresh();
    const waiting = this.modes.findIndex((mode) => ReminderProxy.getReminderCount(redsOf(mode)) > 0);
    if (waiting >= IN_SIGHT) this.$ui._cards!.$ScrollViewE.scrollToIndex(waiting);
  }

  private get modes(): readonly TimedMode[] {
    return TIMED_MODES.filter(({ set }) => set === this.set);
  }

  private refresh(): void {
    if (!this.set) return;
    this.$ui._lblTitle!.$i18nLabel.init(TIMED_SETS[this.set]);
    this.$ui._cards!.$ScrollViewE.initScrollview(this.modes, 'pveDemonPalaceItem');
  }
}
