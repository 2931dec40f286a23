/*
 * Fills four slots, each with the first skill that the lookup gives for the slot's number, and
 * hides a slot without one. The background depends on whether the group has any level yet; the
 * skill's own view draws the rest.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import { REFORM_ART } from './guildReformLabAttrItem';
import './guildReformLabSkillItem';
import { ReformPanel } from './ReformPanel';
import { levelOfGroup, type ReformType } from './reformRules';

/**
 * Each number is both the lookup's first argument and the ending of the node names.
 */
const SLOTS = [1, 2, 3, 4];

/** Four slots, each with the upgrade of one of a unit's skills. */
@component('guildReformLabSkillUpPrefab')
export class guildReformLabSkillUpPrefab extends ReformPanel {
  protected show(type: ReformType): void {
    for (const slot of SLOTS) {
      const [row] = cardHelper.GetHeroReformSkill(slot, type);
      const node = this.$ui[`_slot${slot}`];
      node.active = row !== undefined;
      if (!row) continue;
      const picture = levelOfGroup(row.group) > 0 ? 'img_skillUpNor' : 'img_skillUpLock';
      Invoke.Loader.loadSpriteFrame(REFORM_ART + picture, node.$Sprite);
      this.$ui[`_skill${slot}`].$guildReformLabSkillItem.setData(row);
    }
  }
}
