import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { playOnce } from '@/ui/motion/playOnce';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { reinforceCardPrefab } from './reinforceCardPrefab';

/** The robots that were drawn are on their way; then their cards open. */
@component('reinforceCallAni')
export class reinforceCallAni extends DizaView<readonly ItemAmount[]> {
  private isOver = false;

  protected show(): void {
    playOnce(this.$ui._spineCallAni, 'spine/uiSpine/recruit_vault', 'start', () => this.end());
  }

  private end(): void {
    if (this.isOver || !this.isValid) return;
    this.isOver = true;
    openScreen<reinforceCardPrefab>(
      'mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/reinforceCardPrefab',
      'TopFullScreen',
      this.data,
    );
    this.node.destroy();
  }

  _onTouchEnd(): void {
    this.end();
  }
}
