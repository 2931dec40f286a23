import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Vec2, type Vec3 } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.adventureFly]: [from: Vec3];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $adventureSpine: adventureSpine;
  }
}

export enum adventureSpineEnum {
  HERO = 1,
  MONSTER = 2,
}

export interface AdventureAgent {
  type: adventureSpineEnum;
  spineName: string;
  position: Vec2;
  /** Called once the figure can be seen, or is known to be missing. */
  cbLoadSucc(agent: adventureSpine): void;
}

const FOLDERS = {
  [adventureSpineEnum.HERO]: '$bundleRes/public/adventureMap/heroSpine/',
  [adventureSpineEnum.MONSTER]: '$bundleRes/public/adventureMap/monsterSpine/',
};
/** In units per second. */
export const MOVE_SPEED = 100;

const [RUN, ATTACK, HURT, FALL] = ['cm_run', 'skill0', 'damL', 'die'];

/** A small figure on the adventure's map: it walks, strikes or falls. */
@component('adventureSpine')
export class adventureSpine extends Diza {
  private data: AdventureAgent | null = null;
  /** Striking and falling take their time, whatever else is asked for. */
  private isBusy = false;
  /** Where to go after that. */
  private next: (() => void) | null = null;

  private get skeleton() {
    return this.$ui._spine.$Skeleton;
  }

  setData(data: AdventureAgent): void {
    this.data = data;
    this.isBusy = false;
    this.next = null;
    const { node } = this;
    node.setPosition(data.position.x, data.position.y, 0);
    const ready = (): void => {
      if (this.data === data && this.isValid) data.cbLoadSucc(this);
    };
    Invoke.Loader.loadSpineSkeleton(FOLDERS[data.type] + data.spineName, this.skeleton, ready, ready);
    this.play(RUN, true);
  }

  getData(): AdventureAgent | null {
    return this.data;
  }

  /** Walks there in a straight line; only the latest way counts. */
  toDest({ x, y }: Vec2, arrived?: () => void): void {
    if (this.isBusy) {
      this.next = () => this.toDest({ x, y }, arrived);
      return;
    }
    const { node } = this;
    const distance = Math.hypot(x - node.x, y - node.y);
    this.face(x);
    if (this.skeleton.animation !== RUN) this.play(RUN, true);
    stopTweens(node);
    tween(node)
      .to(distance / MOVE_SPEED, { x, y })
      .call(() => arrived?.())
      .start();
  }

  playAtk(target: Vec2): void {
    if (this.isBusy) return;
    this.begin(target);
    this.play(ATTACK, false, () => {
      this.isBusy = false;
      this.next?.();
    });
  }

  /** Withstands for a moment, falls, and leaves its rewards. */
  playHit(target: Vec2, beaten: () => void): void {
    if (this.isBusy) return;
    this.begin(target);
    this.play(HURT, false, () =>
      this.play(FALL, false, () => {
        Invoke.Event.emit(EventKeyEnum.adventureFly, this.node.worldPosition);
        beaten();
      }),
    );
  }

  private begin(target: Vec2): void {
    this.isBusy = true;
    this.next = null;
    stopTweens(this.node);
    this.face(target.x);
  }

  private face(x: number): void {
    const { _spine } = this.$ui;
    if (x !== this.node.x) _spine.scaleX = Math.abs(_spine.scaleX) * (x < this.node.x ? -1 : 1);
  }

  /** What the figure can't do is over at once. */
  private play(name: string, loop: boolean, done?: () => void): void {
    const entry = this.skeleton.setAnimation(0, name, loop);
    if (entry && done) entry.onComplete = done;
  }
}
