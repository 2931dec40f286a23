import { component } from '@/engine';
import { DailyDeals } from './DailyDeals';
import './dailyGiftItem';

/** The daily deals on a page of their own. */
@component('dailyGiftPrefab')
export class dailyGiftPrefab extends DailyDeals {
  protected readonly sumKey = '8_dailyGift_5';
}
