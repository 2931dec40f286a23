import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { explainOnTap } from './explainOnTap';
import { showItemPicture } from './itemPicture';

interface Small {
  id: number;
  /** On unless it is false. */
  isClickShowInfo?: boolean;
}

/** The small picture of an item. */
@component('itemIconMin')
export class itemIconMin extends DizaView<Small> {
  protected show({ id, isClickShowInfo = true }: Small): void {
    const { _icon } = this.$ui;
    showItemPicture(_icon.$Sprite, id, true);
    explainOnTap(_icon, isClickShowInfo ? { id, idAlias: '' } : null);
  }
}
