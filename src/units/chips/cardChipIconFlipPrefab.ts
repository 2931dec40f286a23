import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import '@/ui/effects/SpriteFlip';
import { chipRowOf } from './chipIconPrefab';

const PREFAB = 'mainScene/prefabs/CardDetails/cardChip/cardChipIconFlipPrefab';
const SECONDS = 0.2;
const AWAY = 75;
const ABOVE = 100;

/**
 * The icon of a chip that turns up like a card.
 *
 *     cardChipIconFlipPrefab.reveal(this.$ui._chipIconPrefab);
 */
@component('cardChipIconFlipPrefab')
export class cardChipIconFlipPrefab extends Diza {
  /** Turns up the chip of an icon, and shows the icon itself when it lies there. */
  static reveal(icon: Node): void {
    const id = icon.$chipIconPrefab.getItemId();
    if (!id || !icon.parent) return;
    icon.opacity = 0;
    const show = (): void => {
      if (icon.isValid) icon.opacity = 255;
    };
    const flip = (node: Node): void => {
      node.position = icon.position;
      const card = node.getComponent(cardChipIconFlipPrefab)!;
      card.setData({ id }, icon.scaleX);
      card.playAction(null).then(() => {
        if (node.isValid) node.destroy();
        show();
      });
    };
    Invoke.Loader.loadPrefab(PREFAB, icon.parent, flip, show);
  }

  setData({ id }: { id: number }, scale?: number): void {
    const row = chipRowOf(id);
    if (!row) return;
    const { _frame, _picture } = this.$ui;
    const { Loader } = Invoke;
    Loader.loadSpriteFrameForSpriteFlip(
      `$bundleRes/public/preload/common_frame/item_${row.quality}`,
      _frame.$SpriteFlip,
    );
    Loader.loadSpriteFrameForSpriteFlip(`$bundleRes/public/itemIcon/${row.icon}`, _picture.$SpriteFlip);
    if (scale) this.node.setScale(scale, scale, scale);
  }

  /** Turns the chip to the viewer; hands the value back when that is done. */
  playAction<T>(value: T): Promise<T> {
    for (const { $SpriteFlip } of [this.$ui._frame, this.$ui._picture]) {
      $SpriteFlip.rotationY = AWAY;
      tween($SpriteFlip).to(SECONDS, { rotationY: 0 }).start();
    }
    return this.after(value);
  }

  /** Lets the chip slide down to its place. */
  playAction1<T>(value: T): Promise<T> {
    const { _slide } = this.$ui;
    const { y } = _slide;
    _slide.y = y + ABOVE;
    tween(_slide).to(SECONDS, { y }).start();
    return this.after(value);
  }

  private after<T>(value: T): Promise<T> {
    return new Promise((resolve) => this.scheduleOnce(() => resolve(value), SECONDS));
  }
}
