import { component } from '@/engine';
import { ChargeRow } from './ChargeRow';

/** A day with one paid gift. */
@component('contiChargeItem')
export class contiChargeItem extends ChargeRow {
  protected readonly tiers = 1;
}
