/*
 * Draws one tactic skill from nothing but its id, and opens the details on a tap. Both look the
 * row up anew, and an id of 0 or one without a row leaves the card as it is and the tap without
 * effect.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { carrierTacticsDetailsPrefab } from './carrierTacticsDetailsPrefab';

/** A skill of another player's tactics, on the player's card. */
@component('userInfoTacticsSkill')
export class userInfoTacticsSkill extends DizaView<number> {
  protected show(skillId: number): void {
    const skill = skillId ? Invoke.Carrier.getDatasByTacticsSkill(skillId) : null;
    if (!skill) return;
    this.$ui._txt_skillLv.$Label.string = `Lv.${skill.skill_lev}`;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/tacticsSkillIcon/${skill.icon}`, this.$ui._img_icon.$Sprite);
  }

  _onTouchEnd(): void {
    const tacInfo = this.data ? Invoke.Carrier.getDatasByTacticsSkill(this.data) : null;
    // Only the skill is passed, without the tactic's level, name or lock state that the tactics
    // screen adds.
    if (tacInfo)
      openScreen<carrierTacticsDetailsPrefab>('public/prefabs/carrierTacticsDetailsPrefab', 'Canvas', { tacInfo });
  }
}
