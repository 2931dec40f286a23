/*
 * Draws one chest from its tier's damage and two flags, and on a tap emits its index and node, so
 * that a listener knows which chest was touched and where it stands.
 */
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

export interface DamageChest {
  damage: number;
  isGet: boolean;
  isReceive: boolean;
}

/** A chest for damage to a boss; a tap asks its screen to say what it holds. */
@component('bossChallengeItemPrefab')
export class bossChallengeItemPrefab extends DizaView<DamageChest> {
  protected show({ damage, isGet, isReceive }: DamageChest): void {
    const { _box0, _box1, _labDamage, _gou } = this.$ui;
    // The first chest, index 0, keeps _box0 and its damage label even when reached. From index 1
    // on, a reached chest swaps both for _box1.
    _box1.active = isGet && this.index > 0;
    _box0.active = _labDamage.active = !_box1.active;
    _labDamage.$Label.string = CoinTool.damage(damage);
    _gou.active = isReceive;
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.PVEMF_CLOSE_REWARD, { index: this.index, obj: this.node });
  }
}
