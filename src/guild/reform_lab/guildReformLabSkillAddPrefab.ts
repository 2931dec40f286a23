/*
 * Lists the added skills of one tier. A tapped tab stores its number as the tier and has the panel
 * drawn again, and the list is then filled from that tier.
 */
import { component } from '@/engine';
import { useTabs } from '@/ui/widgets/tabs';
import { cardHelper } from '@/units/data/cardHelper';
import './guildReformLabSkillAddItem';
import { ReformPanel } from './ReformPanel';
import type { ReformType } from './reformRules';

/** The added skills, tier by tier. */
@component('guildReformLabSkillAddPrefab')
export class guildReformLabSkillAddPrefab extends ReformPanel {
  private tier = 1;

  start(): void {
    super.start();
    // Tab names are numbers in text form, so '2' becomes tier 2.
    useTabs(this.$ui._tiers, '1', (name) => this.choose(Number(name)));
  }

  private choose(tier: number): void {
    this.tier = tier;
    this.updateUI();
    this.$ui._skills.$ScrollViewE.refreshScrollview();
  }

  protected show(type: ReformType): void {
    this.$ui._skills.$ScrollViewE.setScrollviewDatas(cardHelper.GetHeroReformSkill(this.tier, type, true));
  }
}
