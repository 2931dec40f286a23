/*
 * Shows a chest or a Pandora event with its text, its giver and the first reward, until a tap or,
 * in auto mode, for a second. Closing removes the view and ends the move.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Travel_event_type, travelHelper } from '../travelHelper';
import type { TravelEventResult } from '../travelNet';
import { endMove } from './showEvent';

const READ_IN_AUTO = 1;
const BOX = 1;

/** A box that the token has found, or that somebody has given. */
@component('travelPandora')
export class travelPandora extends DizaView<TravelEventResult> {
  protected show({ eventData, extraData, rewards }: TravelEventResult): void {
    const { _txtTitle, _txtDesc, _box, _role, _imgRewardIcon, _txtRewardNum } = this.$ui;
    const isChest = eventData.eventType === Travel_event_type.Chest;
    // Each kind of event has its own id field, but both point into the same table. An unknown row
    // counts as a box without a description.
    const id = (isChest ? extraData.boxRowId : extraData.pandoraRowId) ?? 0;
    const { type = BOX, desc = '' } = Invoke.Config.getRowInfo('kingdom_travel_chest', 'id', id) ?? {};
    _txtTitle.$i18nLabel.init(isChest ? '14_travel_28' : '14_travel_29');
    _txtDesc.$i18nLabel.init(desc);
    _box.active = type === BOX;
    _role.active = type !== BOX;
    // Further rewards aren't shown here; with an empty list the picture and number stay as the
    // prefab has them.
    const [reward] = rewards;
    if (reward) {
      showItemPicture(_imgRewardIcon.$Sprite, reward.id, true);
      _txtRewardNum.$Label.string = `${reward.num}`;
    }
    if (travelHelper.isAuto) this.scheduleOnce(() => this.close(), READ_IN_AUTO);
  }

  _onMaskTouchEnd(): void {
    this.close();
  }

  private close(): void {
    this.node.destroy();
    endMove();
  }
}
