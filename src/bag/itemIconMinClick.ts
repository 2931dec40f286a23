import { Component, component } from '@/engine';
import { explainOnTap } from './explainOnTap';
import { showItemPicture } from './itemPicture';

/**
 * Makes any picture that of an item which a tap explains:
 *
 *     sprite.node.addComponent(itemIconMinClick).id = 3;
 */
@component('itemIconMinClick')
export class itemIconMinClick extends Component {
  static readonly once = true;

  private shown = 0;

  get id(): number {
    return this.shown;
  }
  set id(id: number) {
    this.shown = id;
    showItemPicture(this.node.$Sprite, id, true);
    explainOnTap(this.node, { id, idAlias: '' });
  }

  onDestroy(): void {
    if (this.node.isValid) explainOnTap(this.node, null);
  }
}
