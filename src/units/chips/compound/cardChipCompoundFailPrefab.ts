import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import '../ChipManager';

interface Attempt {
  /** The chips that were used up, and how many. */
  itemId: number;
  chipNum: number;
}

/** Shows what is left of chips that did not become another. */
@component('cardChipCompoundFailPrefab')
export class cardChipCompoundFailPrefab extends DizaView<Attempt> {
  start(): void {
    AudioMgr.getInstance().playSound('ui_talisman_compound_fail');
    super.start();
  }

  protected show({ itemId, chipNum }: Attempt): void {
    const [award] = Invoke.Chip.GetItemAward(itemId, chipNum);
    this.$ui._itemIconPrefab.active = award !== undefined;
    if (award) this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...award, isClickShowInfo: true });
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
