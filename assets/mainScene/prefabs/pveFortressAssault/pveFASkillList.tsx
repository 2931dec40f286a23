/*
 * Shows fort skills three abreast with only a close button below.
 */
import { Dialog, FORT_SKILL, FortSkill, List, TextButton } from '@kit';
import type { Parts, Piece } from '@/engine';
import { pveFASkillList, pveFASkillListItem } from '@/modes/pve/space_warp/pveFASkillList';

const SPACE = FORT_SKILL.width + 16;

/**
 * The dialog is not closable by itself, so `_btnClose` is the way out that the layout offers. The
 * cell's component is fixed, whichever one `is` supplies for the dialog.
 */
export const SkillList = ({ is }: { is: Parts }): Piece => (
  <Dialog title="5_pveFASelectSkill_4" closable={false} width={860} height={560} is={is}>
    <List
      name="_skills"
      horizontal
      width={3 * SPACE}
      height={FORT_SKILL.height}
      space={SPACE}
      y={14}
      cell={<FortSkill name="pveFASkillListItem" is={pveFASkillListItem} />}
    />
    <TextButton name="_btnClose" lan="5_pveFASelectSkill_5" y={-216} />
  </Dialog>
);

export default <SkillList is={pveFASkillList} />;
