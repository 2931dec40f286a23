/*
 * Lays out the popup for newly gained tactic skills, with four numbered icons in a line, more than
 * the two that the sample fills.
 */
import { Result, TacticsSkillIcon } from '@kit';
import { Layout } from '@/engine';
import { carrierTacticsGetSkillSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsGetSkillSuccPrefab';

export default (
  <Result title="tactics_newSkill" height={220} is={carrierTacticsGetSkillSuccPrefab}>
    <node width={600} height={110}>
      <Layout type="horizontal" spacingX={40} />
      {[0, 1, 2, 3].map((i) => (
        <TacticsSkillIcon name={`_carrierIconTacticsEffect${i}`} />
      ))}
    </node>
  </Result>
);
