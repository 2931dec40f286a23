/*
 * Lists the tasks of the sweep activity. The helper builds the rows anew at each call, so they
 * carry the claim state of that moment, and opening hands them to `showWaiting`.
 */
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import './accumulateSweepItemPrefab';
import { accumulateSweepHelper } from './accumulateSweepHelper';

/** The tasks of those who speed up their station. */
@component('accumulateSweepPrefab')
export class accumulateSweepPrefab extends ListPanel<ActivityType.accumulateSweep> {
  protected readonly countdown = { over: '8_upStarGift_15' };

  protected opened(): void {
    this.showWaiting(this.getList());
  }

  protected getList() {
    return accumulateSweepHelper.getConfig(this.activityId);
  }
}
