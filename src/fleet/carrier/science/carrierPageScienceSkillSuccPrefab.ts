/*
 * Shows the skill that was just learnt and what it adds to three attributes. The gain comes from
 * asking for the ship's attributes twice, once as they are now and once with the earlier techs.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { ResultView } from '@/ui/screens/ResultView';
import type { TechMap } from '../core/carrierData';
import './scienceIconPrefab';

interface LearntSkill {
  skillId: number;
  /** The techs as they were before. */
  techList: TechMap;
}

const SHOWN = ['hp_max', 'atk', 'def'];

/** A skill has been learnt, and has made the ship stronger. */
@component('carrierPageScienceSkillSuccPrefab')
export class carrierPageScienceSkillSuccPrefab extends ResultView<LearntSkill> {
  protected show({ skillId, techList }: LearntSkill): void {
    const { Carrier } = Invoke;
    this.$ui._scienceIconPrefab.$scienceIconPrefab.setItemId(skillId);
    this.$ui._txt_skillName.$i18nLabel.string = Carrier.getDatasByMothershipSkillName(skillId);
    // The order of `SHOWN` decides the node: `hp_max` goes to `_carrier_pro0`, `def` to
    // `_carrier_pro2`.
    const lines = SHOWN.map((_, i) => this.$ui[`_carrier_pro${i}`]);
    const next = Carrier.getPlayerShipAttr();
    showAttrs(lines, SHOWN, Carrier.getPlayerShipAttr({ techList }), { next, sign: '+' });
  }
}
