/*
 * Fills the shared skill layout for the carrier's extra skills, with a larger picture than the
 * military skills use and rows marked as explained.
 */
import { SkillRow, SkillSlots } from '@kit';
import { battleCfgCarrierExSkill } from '@/battle/ui/config/battleCfgCarrierExSkill';
import { battleCfgCarrierExSkillItem } from '@/battle/ui/config/battleCfgCarrierExSkillItem';

export default (
  <SkillSlots
    name="battleCfgCarrierExSkill"
    picture="_imgExView"
    size={{ width: 200, height: 200 }}
    cell={<SkillRow name="battleCfgCarrierExSkillItem" explained is={battleCfgCarrierExSkillItem} />}
    is={battleCfgCarrierExSkill}
  />
);
