import { component } from '@/engine';
import { HeldPiece, TradeTip } from './HeldPiece';

/** A square with a chest. */
@component('tradeItem2Prefab')
export class tradeItem2Prefab extends HeldPiece {
  protected readonly tip = TradeTip.chest;
}
