import { type Node, view } from '@/engine';
import { tween } from '@/engine/tween';
import { ClearOfNotch } from './ClearOfNotch';
import { FullScreen } from './FullScreen';

/** How a part of the screen looks while it is out of sight. */
type Look = Partial<Pick<Node, 'x' | 'y' | 'opacity' | 'scaleX' | 'scaleY'>>;
type Looks = Record<string, (part: Node) => Look>;

const [COMING, LEAVING] = [0.3, 0.1];
/** Beyond its edge, in sizes of the part. */
const AWAY = 1.1;

const above = ({ height }: Node): Look => ({ y: view.height / 2 + AWAY * height });
/** The groups that all such screens have. */
export const TOP_GROUPS = { _topLeft: above, _topRight: above };
export const SIDE_LAYERS = {
  _leftLayer: ({ width }: Node): Look => ({ x: -view.width / 2 - AWAY * width }),
  _rightLayer: ({ width }: Node): Look => ({ x: view.width / 2 + AWAY * width }),
};

/**
 * The base of screens whose parts come in from the edges and leave the same way: the layers at the sides and the groups
 * at the top slide, the centre fades. The kit has it as `SlidingScreen`.
 */
export abstract class SlidingScreen extends FullScreen {
  /** By the names of the parts. */
  protected readonly hidden: Looks = {
    ...TOP_GROUPS,
    ...SIDE_LAYERS,
    _centerLayer: () => ({ opacity: 0 }),
  };

  /** How long it takes to fade in, in seconds. */
  protected readonly fading: number = COMING;

  start(): void {
    this.keepClearOfNotch();
    // What moves has to be in its place first.
    this.node.$Widget?.arrange();
    for (const [part, look] of this.parts()) {
      part.$Widget?.arrange();
      const shown = Object.fromEntries(Object.keys(look).map((key) => [key, part[key as keyof Look]]));
      Object.assign(part, look);
      const fades = 'opacity' in look;
      tween(part)
        .to(fades ? this.fading : COMING, shown, fades ? 'cubicIn' : 'linear')
        .start();
    }
  }

  _onBtnBackTouchEnd(): void {
    for (const [part, look] of this.parts()) {
      tween(part)
        .to(LEAVING, look, 'opacity' in look ? 'cubicOut' : 'linear')
        .start();
    }
    this.scheduleOnce(() => super._onBtnBackTouchEnd(), LEAVING);
  }

  private parts(): [part: Node, look: Look][] {
    return Object.entries(this.hidden).flatMap(([name, lookOf]) => {
      const part = this.$ui[name];
      return part ? [[part, lookOf(part)]] : [];
    });
  }

  private keepClearOfNotch(): void {
    for (const name of ['_topLeft', '_leftLayer', '_topRight', '_rightLayer']) {
      const part = this.$ui[name];
      if (part?.$Widget) part.addComponent(ClearOfNotch);
    }
  }
}
