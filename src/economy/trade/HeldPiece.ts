import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, TouchType } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** Nothing once it is released. */
    [EventKeyEnum.TRADE_TIPS]: [held?: HeldTip];
  }
}

const LONG = 0.5;

/** Which text explains a piece of the board. */
export enum TradeTip {
  coins = 1,
  chest,
  clock,
  city,
  start,
}

/** A piece that is held, and what explains it. */
export interface HeldTip {
  node: Node;
  index: TradeTip;
}

/** The base of pieces on the board that explain themselves while they are held. */
export abstract class HeldPiece extends Diza {
  protected abstract readonly tip: TradeTip;
  private isShown = false;

  /** What has to be held. */
  protected get held(): Node {
    return this.node;
  }

  start(): void {
    this.held.on(TouchType.Start, this.touched, this);
    this.held.on(TouchType.End, this.released, this);
    this.held.on(TouchType.Cancel, this.released, this);
  }

  onDestroy(): void {
    this.released();
  }

  private touched(): void {
    this.scheduleOnce(this.showTip, LONG);
  }

  private showTip(): void {
    this.isShown = true;
    Invoke.Event.emit(EventKeyEnum.TRADE_TIPS, { node: this.node, index: this.tip });
  }

  private released(): void {
    this.unschedule(this.showTip);
    if (this.isShown) Invoke.Event.emit(EventKeyEnum.TRADE_TIPS);
    this.isShown = false;
  }
}
