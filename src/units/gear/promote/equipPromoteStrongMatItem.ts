import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/ui/clickSounds';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { StrengthChoice } from '@/units/gear/PromotionState';
import { equipPromoteHelper } from './equipPromoteHelper';

/** The seconds between the pieces that a hold adds. */
const STEP = 0.1;

/** A material that strengthens, and how many of it are chosen on its screen: a tap adds one, a hold more and more. */
@component('equipPromoteStrongMatItem')
export class equipPromoteStrongMatItem extends DizaView<readonly [item: number, experience: number], StrengthChoice> {
  /** A touch of so many milliseconds is a hold. */
  readonly _keepSecond = 500;
  private isHeld = false;

  protected show([id]: readonly [number, number]): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    this.showCount(id);
  }

  private get haveNumMax(): number {
    return Invoke.Bag.getPropertyCount(this.data![0]);
  }

  private showCount(id: number): void {
    const { _labSelectCount, _labOwned, _img_select, _img_sub } = this.$ui;
    const count = equipPromoteHelper.getEquipStrongMat(this.other!, id);
    for (const node of [_labSelectCount, _img_select, _img_sub]) node.active = count > 0;
    _labSelectCount.$Label.string = `${count}/`;
    _labOwned.$Label.string = `${this.haveNumMax}`;
    // Alone it stands in the middle.
    _labOwned.anchorX = count > 0 ? 0 : 0.5;
  }

  // ---- Touches

  _onNode_touchTouchStart(_node: Node, event: NodeTouchEvent): void {
    event.noClickSound = true;
    this.endHold();
    this.isHeld = false;
    this.scheduleOnce(this.hold, this._keepSecond / 1000);
  }

  _onNode_touchTouchEnd(_node: Node, event: NodeTouchEvent): void {
    event.noClickSound = true;
    this.endHold();
    if (!this.isHeld) this.addOne();
  }

  _onNode_touchTouchCancel(): void {
    this.endHold();
  }

  onDisable(): void {
    this.endHold();
  }

  private readonly hold = (): void => {
    this.isHeld = true;
    this.schedule(this.addOne, STEP);
  };

  private endHold(): void {
    this.unschedule(this.hold);
    this.unschedule(this.addOne);
  }

  /** Says what stands in the way once, not with each step of a hold. */
  private readonly addOne = (): void => {
    const [id] = this.data!;
    const { currEquipLev, currEquipMaxLev } = equipPromoteHelper.getEquipStrongPreLev(this.other!);
    if (currEquipLev >= currEquipMaxLev) {
      this.endHold();
      TooltipText.i18nShow('equip_58');
      return;
    }
    if (this.haveNumMax <= 0) {
      this.endHold();
      itemInfoPrefab.show({ id });
      return;
    }
    const count = equipPromoteHelper.getEquipStrongMat(this.other!, id) + 1;
    if (count <= this.haveNumMax) this.choose(count);
  };

  _onImg_subTouchEnd(): void {
    this.choose(0);
  }

  private choose(count: number): void {
    equipPromoteHelper.setEquipStrongMat(this.other!, this.data![0], count);
    this.showCount(this.data![0]);
    Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTESTRONG);
  }
}
