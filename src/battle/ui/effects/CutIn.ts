import { run } from '@/battle/play/pace';
import { Invoke } from '@/core/services';
import { type Node, type NodeData, Prefab, type Vec2 } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import type { battleSpine } from './battleSpine';

const SLIDE = 0.2;
const STAY = 0.5;

/**
 * The base of what shows over a battle for a moment when somebody does something great. Side 1 has its nodes at the
 * left, named with "L" at their end, side 2 at the right with "R". All of it runs at the battle's speed.
 */
export abstract class CutIn extends Diza {
  /** The prefab of a `battleSpine`. */
  pfbSpine: NodeData | null = null;
  private readonly places = new Map<Node, Vec2>();

  protected of(name: string, teamId: number): Node {
    return this.$ui[name + (teamId === 1 ? 'L' : 'R')];
  }

  /** Makes an effect in place of the one before. */
  protected makeSpine(root: Node, spinePath: string, cbLoaded?: () => void): battleSpine {
    root.destroyAllChildren();
    const { $battleSpine } = Invoke.Loader.instantiatePrefab(Prefab.within(this.pfbSpine!), root);
    $battleSpine.setData({ spinePath, cbLoaded });
    return $battleSpine;
  }

  /** Plays an effect once; at its end it is gone. */
  protected playSpine(spine: battleSpine, animName = 'skill0', ended?: () => void): void {
    spine.playAnimation(animName, false, null, () => {
      spine.node.destroy();
      ended?.();
    });
  }

  /** Where a node lies in the prefab, wherever it was moved since. */
  protected placeOf(node: Node): Vec2 {
    const place = this.places.get(node) ?? { x: node.x, y: node.y };
    this.places.set(node, place);
    return place;
  }

  /** Brings a node in from outside of the screen and hides it after a moment. */
  protected slideIn(node: Node, teamId: number, { x: dx, y: dy }: Vec2): void {
    const { x, y } = this.placeOf(node);
    stopTweens(node);
    node.setPosition(x + (teamId === 1 ? dx : -dx), y + dy, 0);
    node.active = true;
    run(tween(node).to(SLIDE, { x, y }, 'fade').delay(STAY).set({ active: false }));
  }
}
