import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent, type TouchPoint } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $assemble3dSelectItem: assemble3dSelectItem;
  }
}

const PARTS = '$bundleHero3d/prefabsAssemble/';
export const BELOW_UI = 'belowUI1';
/** Seconds for one turn. */
const TURN = 10;
/** A drag to the model, on the left, is told from a tap and from a wipe over the slots. */
const DRAG = { least: 2, most: 50, left: 3 };

/** A part of a unit that waits in a slot. */
export interface SelectPart {
  /** The part's number. */
  id: number;
  heroId: number;
  partId: number;
  itemBg0?: Node;
  itemBg1?: Node;
  partNode?: Node;
}

/** Who is told that a part is dragged out of its slot. */
export interface SlotDrags {
  cbStartDrag(partId: number, slot: Node, touch: TouchPoint): void;
  cbMoveDrag(slot: Node, touch: TouchPoint): void;
  cbEndDrag(slot: Node, touch: TouchPoint): void;
}

/** Shows the node from all sides, for as long as it lives. */
export function turnAround(node: Node): void {
  tween(node).by(TURN, { rotationY: 360 }).forever().start();
}

/** A slot with a part that turns slowly and can be dragged out. */
@component('assemble3dSelectItem')
export class assemble3dSelectItem extends Diza {
  private part: SelectPart | null = null;
  private drags: SlotDrags | null = null;
  private isDragging = false;

  setData(part: SelectPart, _index: number, _list: unknown, drags: SlotDrags): void {
    this.part = part;
    this.drags = drags;
    const { _itemBg0, _itemBg1, _root3dPart } = this.$ui;
    Object.assign(part, { itemBg0: _itemBg0, itemBg1: _itemBg1 });
    this.showFilled(true);
    const { heroId, partId } = part;
    Invoke.Loader.loadPrefab(`${PARTS}${heroId}_2dpos_part${partId}`, _root3dPart, (stand) => {
      const holder = stand.findDescendant('_partParent');
      if (!holder) {
        logger.error('assemble3d', 'addSelectPart pfbPos _partParent is null.');
        return;
      }
      turnAround(holder);
      Invoke.Loader.loadPrefab(`${PARTS}${heroId}_part${partId}`, holder, (model) => {
        model.setLayer(BELOW_UI);
        part.partNode = model;
      });
    });
  }

  /** The part is in its place. */
  empty(): void {
    this.part = null;
    this.$ui._root3dPart.destroyAllChildren();
    this.showFilled(false);
  }

  private showFilled(isFilled: boolean): void {
    this.$ui._itemBg0.active = !isFilled;
    this.$ui._itemBg1.active = isFilled;
  }

  _onNodeClickTouchStart(): void {
    this.isDragging = false;
  }

  _onNodeClickTouchMove(_: Node, { touch }: NodeTouchEvent): void {
    if (!this.part) return;
    if (!this.isDragging) {
      const { distance, start, location } = touch;
      if (distance <= DRAG.least || distance >= DRAG.most || start.x - location.x <= DRAG.left) return;
      this.isDragging = true;
      this.drags!.cbStartDrag(this.part.id, this.node, touch);
    }
    this.drags!.cbMoveDrag(this.node, touch);
  }

  _onNodeClickTouchEnd(_: Node, { touch }: NodeTouchEvent): void {
    this.isDragging = false;
    this.drags?.cbEndDrag(this.node, touch);
  }

  _onNodeClickTouchCancel(node: Node, event: NodeTouchEvent): void {
    if (!event.simulated) this._onNodeClickTouchEnd(node, event);
  }
}
