/*
 * Lays out the dialog that lists combined skills, with three tabs for the pairs above a shared
 * `SkillList` of three rows.
 */
import { Dialog, font, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { chipUpStarPreviewCpSkill } from '@/units/chips/develop/chipUpStarPreviewCpSkill';
import { SkillList } from './skillChoice';

/**
 * The pair number is both the tab's node name and the end of its text key, as in `chip_pair2`.
 */
export default (
  <Dialog title="chip_allCombined" width={640} height={460} closable={false} is={chipUpStarPreviewCpSkill}>
    <node name="_tabs" width={600} height={50}>
      <ToggleGroup />
      {[1, 2, 3].map((pair, i) => (
        <Tab name={`${pair}`} lan={`chip_pair${pair}`} size={font.small} width={180} x={(i - 1) * 190} y={130} />
      ))}
    </node>
    <SkillList rows={3} y={-50} />
  </Dialog>
);
