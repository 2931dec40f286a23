import type { Node } from '@/engine';
import { tween } from '@/engine/tween';
import { showPicture } from './tradeAssets';

/** The moves of a trade period. */
const PERIOD = 8;
const EVENING = 4;

/** The clock of the trade period: day and evening, and how far its ring has come. */
export class TradeClock {
  private shown = -1;

  constructor(
    private readonly face: Node,
    private readonly ring: Node,
  ) {}

  /** Shows the moves of a period; true if a period has ended before the player's eyes. */
  async initClock(count: number, isFirst = false): Promise<boolean> {
    const isOver = count === PERIOD && !isFirst && this.shown !== PERIOD;
    this.shown = count;
    if (isOver) return this.beginAnew();
    // Its end has been shown already: a new one has begun.
    this.draw(count % PERIOD);
    return false;
  }

  private draw(count: number): void {
    const time = count < EVENING ? 'Zao' : 'Wan';
    showPicture(this.face, `clock${time}`);
    showPicture(this.ring, `progress${time}`);
    this.ring.$Sprite.fillRange = -count / PERIOD;
  }

  private async beginAnew(): Promise<boolean> {
    const { face, ring } = this;
    tween(ring).delay(0.3).to(0.3, { opacity: 0 }).start();
    if (!(await tween(face).delay(0.3).to(0.3, { opacity: 0 }).start().finished)) return false;
    this.draw(0);
    face.setScale(1.1, 1.1, 1);
    face.opacity = 255;
    const isDone = await tween(face).to(0.2, { scale: 1 }).start().finished;
    ring.opacity = 255;
    return isDone;
  }

  /** Tells that a square has moved it on. */
  shake(done: () => void): void {
    tween(this.face).to(0.1, { angle: 12 }).to(0.1, { angle: -12 }).to(0.1, { angle: 0 }).call(done).start();
  }
}
