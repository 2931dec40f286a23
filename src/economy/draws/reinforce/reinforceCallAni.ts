import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { component, type Node } from '@/engine';
import { playOnce } from '@/ui/motion/playOnce';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import type { reinforceCardPrefab } from './reinforceCardPrefab';

const CARDS = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/reinforceCardPrefab';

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
    const drawn = this.data ?? [];
    const show = (node: Node) => node.getComponent<reinforceCardPrefab>('reinforceCardPrefab')!.setData(drawn);
    openWanted(CARDS, 'TopFullScreen', show, () => getItems.show({ getItemList: drawn }));
    this.node.destroy();
  }

  _onTouchEnd(): void {
    this.end();
  }
}
