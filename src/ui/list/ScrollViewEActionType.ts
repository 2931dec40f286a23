import type { Node } from '@/engine';
import { tween } from '@/engine/tween';

/** How new cells of a list come in. Prefabs store the numbers. */
export enum ScrollViewEActionType {
  NONE = 0,
  /** From the left to the right, and so on. */
  L2R = 1,
  R2L = 2,
  T2B = 3,
  B2T = 4,
  /** Line by line from the left and from the right in turn. */
  LRRL = 5,
  /** Line by line from the top and from the bottom in turn. */
  TBBT = 6,
  /** From small to large. */
  S2L = 7,
  FADEIN = 8,
}

interface Slide {
  readonly axis: 'x' | 'y';
  /** 1 from the right or the top, -1 from the left or the bottom. */
  readonly side: 1 | -1;
  /** Odd lines come from the other side. */
  readonly alternates?: boolean;
}

const SLIDES: { readonly [action in ScrollViewEActionType]?: Slide } = {
  [ScrollViewEActionType.L2R]: { axis: 'x', side: -1 },
  [ScrollViewEActionType.R2L]: { axis: 'x', side: 1 },
  [ScrollViewEActionType.T2B]: { axis: 'y', side: 1 },
  [ScrollViewEActionType.B2T]: { axis: 'y', side: -1 },
  [ScrollViewEActionType.LRRL]: { axis: 'x', side: -1, alternates: true },
  [ScrollViewEActionType.TBBT]: { axis: 'y', side: 1, alternates: true },
};
const SLIDE_TIME = 0.4;
/** How far a sliding item overshoots. */
const OVERSHOOT = 10;

/** Lets an item come in to the middle of its cell; `hidden` is how far it must be moved to be out of sight. */
export function enter(item: Node, action: ScrollViewEActionType, line: number, hidden: { x: number; y: number }): void {
  const slide = SLIDES[action];
  if (slide) {
    const { axis, alternates } = slide;
    const side = alternates && line % 2 === 1 ? -slide.side : slide.side;
    item[axis] = side * hidden[axis];
    tween(item)
      .to(SLIDE_TIME, { [axis]: -side * OVERSHOOT })
      .to(SLIDE_TIME, { [axis]: 0 })
      .start();
  } else if (action === ScrollViewEActionType.S2L) {
    item.setScale(0.2, 0.2, 0.2);
    tween(item).to(0.2, { scale: 1.05 }).to(0.2, { scale: 1 }).start();
  } else if (action === ScrollViewEActionType.FADEIN) {
    const fade = item.$UIOpacity ?? item.addComponent('UIOpacity');
    fade.opacity = 0;
    tween(fade).to(0.5, { opacity: 255 }).start();
  }
}
