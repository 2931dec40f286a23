import { component } from '@/engine';
import { HeldPiece, TradeTip } from './HeldPiece';

/** A square that pays trade coins. */
@component('tradeItem1Prefab')
export class tradeItem1Prefab extends HeldPiece {
  protected readonly tip = TradeTip.coins;
}
