import { component } from '@/engine';
import { ChargeRow } from './ChargeRow';

/** A day with two paid gifts. */
@component('lbContiChargeItemPrefab')
export class lbContiChargeItemPrefab extends ChargeRow {
  protected readonly tiers = 2;
}
