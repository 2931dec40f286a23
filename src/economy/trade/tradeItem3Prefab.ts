import { component } from '@/engine';
import { HeldPiece, TradeTip } from './HeldPiece';

/** A square that moves the trade's clock. */
@component('tradeItem3Prefab')
export class tradeItem3Prefab extends HeldPiece {
  protected readonly tip = TradeTip.clock;
}
