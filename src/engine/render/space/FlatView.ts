import { shownOpacity } from '../../ui/UIOpacity';
import type { UIRenderable } from '../../ui/UIRenderable';
import { NodeView } from '../NodeView';
import { painterOf } from '../painters';
import type { Look } from './Place';
import type { WorldScene } from './WorldScene';

/** A look of the 2D layout (a skeleton, a picture, a text) that stands in a 3D world. */
export class FlatView extends NodeView implements Look {
  layer = 0;
  /** It looks different, and wasn't written since. */
  isRepainted = false;
  private stamp = 0;

  constructor(
    readonly look: UIRenderable,
    private readonly world: WorldScene,
  ) {
    super();
    this.node = look.node;
  }

  refresh(): void {
    const { look } = this;
    const painter = look.enabled ? painterOf(look) : null;
    if (painter) painter(look, this);
    else this.clear();
    this.isRepainted = true;
    if (this.lacksTexture()) this.restructure();
  }

  override painted(): void {
    this.isRepainted = true;
  }

  /** Looks where it stands now, and how faded. */
  follow(): void {
    const stamp = this.node.settle();
    const opacity = shownOpacity(this.node);
    if (stamp === this.stamp && opacity === this.groupAlpha) return;
    this.isRepainted = true;
    this.stamp = stamp;
    this.groupAlpha = opacity;
  }

  override restructure(): void {
    this.world.isReordered = true;
  }

  setLayer(bits: number): void {
    this.layer = bits;
    this.restructure();
  }

  dispose(): void {
    this.clear();
    this.restructure();
  }
}
