import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

/** Units in parts, each with the stand that shows it in a slot. */
export const PARTS = '$bundleHero3d/prefabsAssemble/';
const BELOW_UI = 'belowUI1';
/** Seconds for one turn. */
const TURN = 10;

/** A part of a unit that waits in a slot. */
export interface SelectPart {
  /** The part's number. */
  id: number;
  heroId: number;
  /** None until it has loaded. */
  partNode?: Node;
}

/** Shows the node from all sides, for as long as it lives. */
export function turnAround(node: Node): void {
  tween(node).by(TURN, { rotationY: 360 }).forever().start();
}

/** A slot with a part that turns slowly. */
@component('PartSlot')
export class PartSlot extends Diza {
  protected part: SelectPart | null = null;

  setPart(part: SelectPart): void {
    this.part = part;
    this.showFilled(true);
    const { heroId, id } = part;
    const { _root3dPart } = this.$ui;
    if (!_root3dPart) {
      logger.error('assemble3d', 'addSelectPart item _root3dPart is null.');
      return;
    }
    Invoke.Loader.loadPrefab(`${PARTS}${heroId}_2dpos_part${id}`, _root3dPart, (stand) => {
      const holder = stand.findDescendant('_partParent');
      if (!holder) {
        logger.error('assemble3d', 'addSelectPart pfbPos _partParent is null.');
        return;
      }
      turnAround(holder);
      Invoke.Loader.loadPrefab(`${PARTS}${heroId}_part${id}`, holder, (model) => {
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
}
