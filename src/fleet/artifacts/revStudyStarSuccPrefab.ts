import { component } from '@/engine';
import { StarResult } from '../pilot/StarResult';

/** An artifact has a new star. */
@component('revStudyStarSuccPrefab')
export class revStudyStarSuccPrefab extends StarResult {
  protected readonly kind = 'artifact';
}
