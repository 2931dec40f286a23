/*
 * Lists the rewards of a run, one row for each number of victories. The popup only passes its rows
 * to the scroll view, and each row fills in its own title and items.
 */
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';

/**
 * The part of an event_simulate_arena_reward row that is shown here.
 */
interface WinReward {
  win: number;
  reward: readonly ItemAmount[];
}

/** What a run brings, by its victories. */
@component('simulateRewardsPrefab')
export class simulateRewardsPrefab extends PopupView<readonly WinReward[]> {
  protected show(rows: readonly WinReward[]): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(rows);
  }
}

@component('simulateRewardsItemPrefab')
export class simulateRewardsItemPrefab extends DizaView<WinReward> {
  protected show({ win, reward }: WinReward): void {
    this.$ui._title.$i18nLabel.init('7_activity161', [win]);
    this.$ui._rewards.$ScrollViewE.setScrollviewDatas(explained(reward));
  }
}
