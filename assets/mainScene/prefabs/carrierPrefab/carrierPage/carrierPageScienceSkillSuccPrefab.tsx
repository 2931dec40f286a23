/*
 * Lays out the popup for a learnt skill: icon, name and up to three attribute rows, _carrier_pro0
 * to _carrier_pro2, which carrierPageScienceSkillSuccPrefab can find by number.
 */
import { AttrLine, Column, font, Result, ScienceIcon, Text } from '@kit';
import { carrierPageScienceSkillSuccPrefab } from '@/fleet/carrier/science/carrierPageScienceSkillSuccPrefab';

export default (
  <Result title="carrier_skillLearnt" height={360} is={carrierPageScienceSkillSuccPrefab}>
    <ScienceIcon y={104} />
    <Text name="_txt_skillName" lan="" size={font.head} bold y={32} />
    <Column gap={8} y={-76}>
      {[0, 1, 2].map((i) => (
        <AttrLine name={`_carrier_pro${i}`} grows width={560} />
      ))}
    </Column>
  </Result>
);
