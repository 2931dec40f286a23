/*
 * Lets the player go through the three chip slots of a unit and lists the skills offered for each.
 * A SIMULATE_SKILL event redraws the open slot, so the list follows a new choice without jumping
 * to another tab.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import './simulateChipSkillItemPrefab';
import { type ArenaHero, simulateHelper as arena } from './simulateHelper';

/** Chooses the chip skills of a unit's three slots. */
@component('simulatePreviewChipPrefab')
export class simulatePreviewChipPrefab extends Popup {
  private activityId = 0;
  private hero: ArenaHero | null = null;
  private shown = 1;

  setData(activityId: number, hero: ArenaHero): void {
    [this.activityId, this.hero] = [activityId, hero];
    if (this.isStarted) this.showSlot(this.shown);
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.SIMULATE_SKILL, () => this.showSlot(this.shown), this);
    // The slot number is the last character of the tab's node name: "_slot2" gives 2. Tab names
    // must therefore end in a single digit.
    useTabs(this.$ui._tabs, '_slot1', (name) => this.showSlot(Number(name.at(-1))));
  }

  private showSlot(plot: number): void {
    // Remembered even without a unit, so that a later setData draws the right slot.
    this.shown = plot;
    if (!this.hero) return;
    const { activityId, hero } = this;
    const skills = arena.getSkills(activityId, plot);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(skills, { activityId, heroId: hero.id, plot });
  }
}
