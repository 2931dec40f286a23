import { AudioMgr } from '@/core/AudioMgr';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showChipName } from '../chipAttributes';
import '../chipIconPrefab';

/** Shows what chips have become. */
@component('cardChipCompoundSuccPrefab')
export class cardChipCompoundSuccPrefab extends DizaView<number> {
  start(): void {
    AudioMgr.getInstance().playSound('ui_talisman_compound_success');
    super.start();
  }

  protected show(chip: number): void {
    this.$ui._chipIconPrefab.$chipIconPrefab.setItemId(chip);
    showChipName(this.$ui._labName, chip);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
