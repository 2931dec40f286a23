import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleSupportIcon: battleSupportIcon;
  }
}

interface SupportSlot {
  /** The side, 1 or 2. */
  teamId: number;
  index: number;
}

/** One support slot of a side in a battle, with the rounds until its unit acts again. */
@component('battleSupportIcon')
export class battleSupportIcon extends DizaView<SupportSlot> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.newBattleReset, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.updateReinforceCD, this.updateCD, this);
    super.start();
  }

  private get unit() {
    const { teamId, index } = this.data!;
    const fight = BattleInfoMgr.getCurBattleData();
    const unit = (teamId === 1 ? fight?.reinforceDataArr1 : fight?.reinforceDataArr2)?.[index];
    return unit?.heroId ? unit : null;
  }

  protected show({ teamId, index }: SupportSlot): void {
    const fight = BattleInfoMgr.getCurBattleData();
    const unlocked = (teamId === 1 ? fight?.reinforceUnlockNum1 : fight?.reinforceUnlockNum2) ?? 0;
    this.node.active = index < unlocked;
    const { unit } = this;
    const { _lock, _icon, _img_color } = this.$ui;
    _lock.active = false;
    _icon.active = _img_color.active = unit !== null;
    if (unit) {
      const img = Invoke.Config.getRowAttr('item', 'id', unit.heroId, 'img');
      const quality = Invoke.Bag.GetColorById(unit.heroId);
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIcon/${img}`, _icon.$Sprite);
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/common_frame/item_${quality}`, _img_color.$Sprite);
    }
    this.updateCD();
  }

  private updateCD(): void {
    if (!this.data) return;
    const { _icon, _labCD } = this.$ui;
    const rounds = (this.unit && BattleInfoMgr.getCurPlayBattleData()?.getReinforceCDById(this.unit.id)) || 0;
    _icon.$Sprite.grayscale = rounds > 0;
    _labCD.active = rounds > 0;
    _labCD.$Label.string = String(rounds);
  }
}
