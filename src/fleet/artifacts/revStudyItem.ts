/*
 * Draws one artifact with its picture, stars and level, and makes it the selected one when tapped.
 * The selection lives in revStudyHelper as an index; a tap changes it there and sends an event,
 * upon which the screen refreshes its list, so that the mark moves from the old cell to the new
 * one.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { RelicRow } from '../relic/relicAttributes';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/starsPrefab';
import { revStudyHelper } from './revStudyHelper';

/** In place of an index: the artifact heads another view, and can't be selected. */
export const HEADER = -1;

/** An artifact of the list. */
@component('revStudyItem')
export class revStudyItem extends DizaView<RelicRow, 'list'> {
  static readonly settings = ['showRedPoint'];
  /**
   * Off unless the prefab sets it, so the red dot appears just where it is asked for.
   */
  showRedPoint = false;

  protected show({ id, name, quality }: RelicRow): void {
    const { _img_roleSel, _txt_roleName, _img_head, _img_roleNor, _img_mask, _starsPrefab, _txt_level } = this.$ui;
    const record = revStudyHelper.getPilotSerDataById(id);
    _img_roleSel.active = this.index === revStudyHelper.getPilotByIndex();
    _txt_roleName.$i18nLabel.init(name);
    showItemPicture(_img_head.$Sprite, id);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/revStudyPerfab/revStudy_${quality}`, _img_roleNor.$Sprite);
    // The mask covers what the player doesn't have; such an artifact shows 0 stars.
    _img_mask.active = !record;
    _starsPrefab.$starsPrefab.setStar(record?.star ?? 0);
    _txt_level.active = record !== null && this.other === 'list';
    _txt_level.$Label.string = `+${record?.level ?? 0}`;
    if (this.showRedPoint) _img_roleNor.$Reminder.refreshReminder(Red.NEWPILOTBAG_UPLEVUPSTARUNLOCK, id);
  }

  _onTouchEnd(): void {
    if (this.index === HEADER) return;
    // Comes before the event, because the listeners read the index when they redraw.
    revStudyHelper.setPilotByIndex(this.index);
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
  }
}
