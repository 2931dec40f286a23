import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/units/data/heroData';
import '@/ui/widgets/KVRichText';
import { DizaView } from '@/ui/screens/DizaView';
import { countSuit, type WornPieces } from '../suits';
import { showSkillIcon, skillDesc, skillText } from './equipSkills';

/** A skill of a suit, the piece that is shown, and who wears it. */
export interface SuitSkill {
  skillId: number;
  /** How many pieces it takes. */
  condition: number;
  toHeroIdAlias: string;
  equipId: number;
  /** Counted in place of what the unit wears. */
  wearEquipMap?: WornPieces;
}

const [FULL, DARK] = [hex('#ffffff'), { r: 40, g: 40, b: 40, a: 255 }];

/** A skill that a unit has while it wears enough pieces of a suit. */
@component('equip_detailsItem')
export class equip_detailsItem extends DizaView<SuitSkill> {
  protected show(skill: SuitSkill): void {
    const { _bgActive, _bgInactive, _icon, _labName, _labDesc, _labCondition } = this.$ui;
    const { skillId, condition, toHeroIdAlias } = skill;
    const { icon, name } = skillDesc(skillId);
    showSkillIcon(_icon, icon);
    _icon.$Sprite.color = toHeroIdAlias ? FULL : DARK;
    _labName.$i18nLabel.init(name);
    _labDesc.$i18nLabel.string = () => skillText(skillId, 0);
    _labCondition.$i18nLabel.init('equip_49', [condition]);
    _bgActive.active = countWorn(skill) >= condition;
    _bgInactive.active = !_bgActive.active;
  }
}

function countWorn({ toHeroIdAlias, equipId, wearEquipMap }: SuitSkill): number {
  if (!toHeroIdAlias) return 0;
  return countSuit(wearEquipMap ?? Invoke.heroData.getDataByIdAlias(toHeroIdAlias, true)?.wearEquipMap ?? {}, equipId);
}
