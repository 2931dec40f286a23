import { component } from '@/engine';
import { DailyDeals } from './DailyDeals';
import './dailyRechargeGiftItemPrefab';

/** The daily deals as a part of the daily recharge screen. */
@component('dailyRechargeGiftPrefab')
export class dailyRechargeGiftPrefab extends DailyDeals {
  protected readonly sumKey = '8_dailyGift_4';
}
