/*
 * Shows the reward bands for places, with one tab for each half of a pair. The data is only stored
 * when it is handed over; start reads the circle to pick the first tab, so setData has to come
 * before it.
 */
import { component } from '@/engine';
import type { RankRewardBand } from '@/rankings/rankList';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import type { Circle } from './pveRankPrefab';
import '@/rankings/rankSingleReward';

type Pair = readonly [self: readonly RankRewardBand[], cross: readonly RankRewardBand[]];

const TABS = { self: '_btn1', cross: '_btn2' };

/** What places bring on the player's server and on all. */
@component('pveRankReward')
export class pveRankReward extends Popup {
  private pair: Pair = [[], []];
  private circle: Circle = 'self';

  setData(pair: Pair, circle: Circle): void {
    [this.pair, this.circle] = [pair, circle];
  }

  start(): void {
    useTabs(this.$ui._tabs, TABS[this.circle], (name) => {
      // Circle 'cross' opens '_btn2', which gives index 1; '_btn1' gives index 0, the bands of the
      // player's own server.
      const bands = this.pair[name === TABS.cross ? 1 : 0];
      this.$ui._bands.$ScrollViewE.initScrollview(bands, 'rankSingleRewardItem');
    });
  }
}
