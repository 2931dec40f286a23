/*
 * Fills the shared skill layout for the military skills, with a smaller picture than the carrier's
 * and with the reserve option switched on.
 */
import { SkillRow, SkillSlots } from '@kit';
import { battleCfgMilitarySkill } from '@/battle/ui/config/battleCfgMilitarySkill';
import { battleCfgMilitarySkillItem } from '@/battle/ui/config/battleCfgMilitarySkillItem';

export default (
  <SkillSlots
    name="battleCfgMilitarySkill"
    picture="_imgMcView"
    size={{ width: 128, height: 128 }}
    reserve
    cell={<SkillRow name="battleCfgMilitarySkillItem" is={battleCfgMilitarySkillItem} />}
    is={battleCfgMilitarySkill}
  />
);
