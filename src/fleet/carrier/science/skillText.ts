import { Invoke } from '@/core/services';
import type { Node } from '@/engine';

/** The nodes that tell of a skill; those of a cast skill only show for such. */
interface SkillNodes {
  icon: Node;
  name: Node;
  kind: Node;
  desc: Node;
  coolDown: Node;
  power: Node;
}

/** Says what a skill of the ship does; a passive one has neither a cool-down nor a price in power. */
export function showSkillText(skillId: number, { icon, name, kind, desc, coolDown, power }: SkillNodes): void {
  const { Carrier } = Invoke;
  const isActive = Carrier.getDatasByMothershipSkillActive(skillId) === 1;
  icon.$scienceIconPrefab.setItemId(skillId);
  name.$i18nLabel.string = Carrier.getDatasByMothershipSkillName(skillId);
  kind.$i18nLabel.string = isActive ? '1_carrier_10023' : '1_carrier_10024';
  desc.$i18nLabel.string = Carrier.getDatasByMothershipSkillDes(skillId);
  coolDown.active = power.active = isActive;
  coolDown.$i18nLabel.init('1_carrier_10025', [Carrier.getDatasByMothershipSkillCD(skillId)]);
  power.$i18nLabel.init('1_carrier_10026', [Carrier.getDatasByMothershipSkillPower(skillId)]);
}
