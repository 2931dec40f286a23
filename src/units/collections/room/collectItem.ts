/*
 * Draws a piece as a cell with its stars, lock and selection, and reports a tap to the room. The
 * cell holds no selection itself: it compares its id with the room's getSelectId when it draws, so
 * a new choice shows only after a redraw.
 */
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { collectHelper } from '../collectHelper';
import type { RoomChoice } from './collectRoom';
import { showPiece, showStars } from './showPiece';

/** A piece of the collection; a tap selects it. */
@component('collectItem')
export class collectItem extends DizaView<{ id: number }, RoomChoice> {
  protected show({ id }: { id: number }): void {
    const { _imgSelect, _imgLock, _starsMaxPrefab } = this.$ui;
    const star = collectHelper.getStarById(id);
    showPiece(this.$ui, id);
    _imgSelect.active = this.other?.getSelectId() === id;
    // Star 0 stands for a piece not owned yet.
    _imgLock.active = star === 0;
    _starsMaxPrefab.active = star > 0;
    if (star) showStars(_starsMaxPrefab, star);
    this.node.$Reminder.refreshReminder([Red.collectActive, Red.collectUpStar], id);
  }

  _onTouchEnd(): void {
    this.other?.cbClickItem(this.data!.id);
  }
}
