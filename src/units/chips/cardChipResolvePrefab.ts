/*
 * Shows what taking a chip apart yields and sends the request once the player agrees. The reward
 * is read from the config when the dialog is filled and kept, so the same list is shown as the
 * gain after the request succeeds. Cancel and a tap on the mask just close the dialog.
 */
import { explainOnTap } from '@/bag/explainOnTap';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { cardChipHelper } from './cardChipHelper';
import { showChipName } from './chipAttributes';
import './chipIconPrefab';

interface Resolved {
  /** The keys of the chips, and what they are. */
  chipAliasIds: string[];
  chipIds: number[];
}

/** Asks before a chip is taken apart, and shows what that gives. */
@component('cardChipResolvePrefab')
export class cardChipResolvePrefab extends DizaView<Resolved> {
  private gains: readonly ItemAmount[] = [];

  /**
   * Only the first kind is shown, while the request sends all of `chipAliasIds`; an empty list
   * counts as kind 0.
   */
  protected show({ chipIds: [id = 0] }: Resolved): void {
    const { _labName, _chipIconPrefab, _gainIcon, _labGain } = this.$ui;
    showChipName(_labName, id);
    _chipIconPrefab.$chipIconPrefab.setItemId(id);
    this.gains = Invoke.Config.getRowAttr('tactics_chip_resolve', 'id', id, 'reward') ?? [];
    const [gain] = this.gains;
    if (!gain) return;
    showItemPicture(_gainIcon.$Sprite, gain.id, true);
    explainOnTap(_gainIcon, { id: gain.id, idAlias: '' });
    _labGain.$Label.string = `x${gain.num}`;
  }

  _onBtnSureTouchEnd(): void {
    cardChipHelper.chipResolve(this.data!.chipAliasIds, () => {
      getItems.show({ getItemList: this.gains });
      Invoke.Event.emit(EventKeyEnum.closeCardChipDetailsUI);
      // The player may have closed the dialog while the request was under way.
      if (this.isValid) this.node.destroy();
    });
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
