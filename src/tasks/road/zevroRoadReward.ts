/*
 * Shows one reward with frame, picture and amount, swinging up and down without end, and opens the
 * item's details on a tap. The swing begins in start and runs apart from show, so new data doesn't
 * disturb it.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';

const SWING = { height: 10, seconds: 2.4 };

/** A reward that floats beside the road. */
@component('zevroRoadReward')
export class zevroRoadReward extends DizaView<ItemAmount> {
  start(): void {
    super.start();
    const { _nodeMove } = this.$ui;
    const { height, seconds } = SWING;
    // Starting at the top lets the rounds join without a jump: 10 to -10 and back, 4.8 seconds in
    // all.
    _nodeMove.y = height;
    tween(_nodeMove).to(seconds, { y: -height }, 'sineOut').to(seconds, { y: height }, 'sineOut').forever().start();
  }

  protected show({ id, num }: ItemAmount): void {
    const { _frame, _icon, _labCount } = this.$ui;
    const frame = `$bundleRes/public/preload/common_frame/item_rotate_${Invoke.Bag.GetColorById(id)}`;
    Invoke.Loader.loadSpriteFrame(frame, _frame.$Sprite);
    showItemPicture(_icon.$Sprite, id);
    _labCount.$Label.string = `${num}`;
  }

  _onIconTouchEnd(): void {
    itemInfoPrefab.show({ id: this.data!.id, idAlias: '' });
  }
}
