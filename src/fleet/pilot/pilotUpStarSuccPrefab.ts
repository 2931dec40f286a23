import { component } from '@/engine';
import { StarResult } from './StarResult';

/** A pilot has a new star. */
@component('pilotUpStarSuccPrefab')
export class pilotUpStarSuccPrefab extends StarResult {
  protected readonly kind = 'pilot';
}
