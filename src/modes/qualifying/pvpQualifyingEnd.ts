/*
 * Shows one settlement in a popup: its group, the player's present rank, the places gained since
 * and the rewards.
 */
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { explained } from '@/bag/ItemAmount';
import { PopupView } from '@/ui/screens/Popup';
import { pvpQualifyingHelper, type QualifyingSettlement } from './pvpQualifyingHelper';

const NAMES: Record<number, string> = { 1: '5_pvpQualifying2', 2: '5_pvpQualifying3', 3: '5_pvpQualifying4' };

/** Tells what the last settlement of the ladder has brought, and how far the player got since. */
@component('pvpQualifyingEnd')
export class pvpQualifyingEnd extends PopupView<QualifyingSettlement> {
  start(): void {
    super.start();
    // Sent on opening, without waiting for the popup to be closed.
    pvpQualifyingHelper.settlementSeen();
  }

  protected show({ group, rank: past = 0, historyRankRewardArr = [] }: QualifyingSettlement): void {
    const { rank = 0 } = pvpQualifyingHelper.getPvpQualifyingData();
    const { _labTitle, _rank, _add, _scrollview } = this.$ui;
    _labTitle.$i18nLabel.init('5_pvpQualifying36', NAMES[group] ? [`<LAN>${NAMES[group]}</LAN>`] : []);
    _rank.$Label.string = String(rank);
    // A smaller rank is better: going from 120 to 95 gives 25, while a fall from 95 to 120 gives 0
    // instead of -25.
    _add.$Label.string = String(Math.max(0, past - rank));
    _scrollview.$ScrollViewE.initScrollview(explained(historyRankRewardArr), 'itemIconPrefab');
  }
}
