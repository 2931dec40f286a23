/*
 * Fills a list with what gainedBuffs returns at the moment the screen starts, shown by
 * guildAdventureToneUpItem; the close button and the mask both destroy the node.
 */
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { gainedBuffs } from './adventureState';
import './guildAdventureToneUpItem';

/** What the guild has gained on the adventure's map. */
@component('guildAdventureToneUpPrefab')
export class guildAdventureToneUpPrefab extends Diza {
  start(): void {
    this.$ui._scrollView.$ScrollViewE.initScrollview(gainedBuffs(), 'guildAdventureToneUpItem');
  }

  _onBtn_closeTouchEnd(): void {
    this.node.destroy();
  }

  _onImg_maskTouchEnd(): void {
    this.node.destroy();
  }
}
