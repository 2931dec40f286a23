/*
 * Asks getRandomRewards once and fills two lists from the answer. The first holds just the open
 * rewards, the second holds every reward through workshopRewardViewItem, which needs isOpen to set
 * its lock.
 */
import { sortBy } from 'es-toolkit';
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { getRandomRewards } from './randomRewards';
import './workshopRewardViewItem';

/** All that the workshop may bring besides its production, also what the player has yet to open. */
@component('workshopRewardView')
export class workshopRewardView extends Popup {
  start(): void {
    const { _labVirLv, _scrollview, _scrollviewVir } = this.$ui;
    const { floor, rewards } = getRandomRewards();
    _labVirLv.$i18nLabel.init('5_workShop8', [floor]);
    const open = rewards.filter(({ isOpen }) => isOpen).map(({ id, num }) => ({ id, num }));
    _scrollview.$ScrollViewE.initScrollview(explained(open), 'itemIconPrefab');
    // False sorts before true as 0 before 1, so !isOpen puts open rewards first and locked ones
    // behind them.
    const openFirst = sortBy(rewards, [({ isOpen }) => Number(!isOpen)]);
    _scrollviewVir.$ScrollViewE.initScrollview(openFirst, 'workshopRewardViewItem');
  }
}
