import { component, hex } from '@/engine';
import type { ReformRow } from '@/units/bonuses/refit';
import { cardHelper } from '@/units/data/cardHelper';
import { ReformSkillView } from './ReformSkillView';

const [KNOWN, UNKNOWN] = [hex('#B9DF1B'), hex('#7b7b7b')];

/** An added skill in one of its three tiers. */
@component('guildReformLabSkillAddItem')
export class guildReformLabSkillAddItem extends ReformSkillView {
  protected show(row: ReformRow): void {
    const level = cardHelper.getReformSkillLevel(row);
    this.showSkill(row, level);
    this.$ui._level.active = level > 0;
    this.$ui._name.$Label.color = level > 0 ? KNOWN : UNKNOWN;
  }
}
