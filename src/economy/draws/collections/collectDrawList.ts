import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { DrawnPieces } from './collectDraw';
import './collectDrawItem';

/** All pieces of a draw, with what they became. */
@component('collectDrawList')
export class collectDrawList extends DizaView<DrawnPieces> {
  static open(drawn: DrawnPieces): void {
    if (drawn.ids.length > 0)
      openScreen<collectDrawList>('mainScene/prefabs/collect/collectBuild/collectDrawList', 'TopFullScreen', drawn);
  }

  protected show({ ids }: DrawnPieces): void {
    this.$ui._list.$ScrollViewE.initScrollview(ids, 'collectDrawItem');
  }

  _onBtnOkTouchEnd(): void {
    this.node.destroy();
    this.data!.cbClose();
  }
}
