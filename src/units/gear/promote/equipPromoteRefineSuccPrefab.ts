import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import type { EquipRecord } from '@/units/gear/equipData';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { showRefineGains } from './refineGains';
import { lightStars } from './refineStars';

/** Shows what a new star has brought; it is given the piece as it was before. */
@component('equipPromoteRefineSuccPrefab')
export class equipPromoteRefineSuccPrefab extends DizaView<EquipRecord> {
  start(): void {
    super.start();
    const { $Skeleton } = this.$ui._spine;
    $Skeleton.setAnimation(0, 'start', false);
    $Skeleton.addAnimation(0, 'stand', true);
    const { _title, _bg, _stars, _content } = this.$ui;
    for (const [order, node] of [_title, _bg, _stars, _content].entries()) reveal(node, 0.2 * order);
  }

  protected show(piece: EquipRecord): void {
    const { id, star } = piece;
    const { _itemIconPrefab_old, _itemIconPrefab_next } = this.$ui;
    for (const icon of [_itemIconPrefab_old, _itemIconPrefab_next]) icon.$itemIconPrefab.setData({ id, idAlias: '' });
    lightStars(this.$ui, '_img_star', star);
    lightStars(this.$ui, '_img_nextStar', star + 1);
    showRefineGains(this.$ui, piece, star);
  }

  _onNode_maskTouchEnd(): void {
    this.node.destroy();
  }
}

function reveal(node: Node, delay: number): void {
  node.$UIOpacity.opacity = 0;
  tween(node.$UIOpacity).delay(delay).to(0.3, { opacity: 255 }).start();
}
