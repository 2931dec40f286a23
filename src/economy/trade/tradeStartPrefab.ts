import { component } from '@/engine';
import { HeldPiece, TradeTip } from './HeldPiece';

/** Where each lap begins and ends. */
@component('tradeStartPrefab')
export class tradeStartPrefab extends HeldPiece {
  protected readonly tip = TradeTip.start;
}
