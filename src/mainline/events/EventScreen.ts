import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { Diza } from '@/ui/screens/Diza';
import { eventOfId } from '../core/MainLineRules';
import { type FinishEventInfo, mainLineHelper } from '../core/mainLineHelper';
import type { EventRow } from '../core/mainLineTables';
import { showEventRewards, tellFinished } from '../screens/finishDirectly';

/** What the map says of an event that is played on a screen of its own. */
export interface PlayedEvent {
  id: number;
  /** Its slot in the stage, by which requests name it. */
  pos: number;
  /** The stage if it is a branch, else 0. */
  branch: number;
}

/** The base of those screens: it reports what the player has achieved, and tells the map how it ended. */
export abstract class EventScreen<T extends PlayedEvent = PlayedEvent> extends Diza {
  /** What the event has brought, once the server has said so. */
  _obj: FinishEventInfo | undefined;
  protected event: T | null = null;

  /** Says what happens there. */
  protected begin(event: T): EventRow | null {
    this.event = event;
    const row = eventOfId(event.id);
    this.$ui._title.$i18nLabel.init(row?.event_name ?? '');
    this.$ui._desc.$i18nLabel.init(row?.event_desc ?? '');
    return row;
  }

  /** A success that the server doesn't take ends the screen: the map has the event as it was. */
  protected finish(done?: () => void): void {
    const { pos: id, branch } = this.event!;
    const finished = (info: FinishEventInfo): void => {
      this._obj = info;
      if (this.node.isValid) done?.();
      // The player was faster than the server: the map still has the old state.
      else this.tell();
    };
    mainLineHelper.finishEvent({ id, branch }, finished, undefined, () => this.node.destroy());
  }

  private tell(): void {
    showEventRewards(this._obj);
    tellFinished(this._obj);
  }

  protected closeFinished(): void {
    this.tell();
    this.node.destroy();
  }

  protected closeUnfinished(): void {
    mainLineHelper.release();
    Invoke.Event.emit(EventKeyEnum.switch_principalLine, 'closeEventUIAnimate');
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    if (this._obj) this.closeFinished();
    else this.closeUnfinished();
  }
}
