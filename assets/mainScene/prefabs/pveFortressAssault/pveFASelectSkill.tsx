/*
 * Offers fort skills in a row to choose from. `SkillChoice` takes its component as a prop, so
 * another mode can reuse the layout with its own logic.
 */
import { color, Dialog, FORT_SKILL, FortSkill, Frame, List, TextButton } from '@kit';
import { Button, type Parts, type Piece, part } from '@/engine';
import { pveFASelectSkill, pveFASelectSkillItem } from '@/modes/pve/space_warp/pveFASelectSkill';

const { width, height } = FORT_SKILL;
/**
 * Step from one skill to the next; the list is three steps wide, so three skills fit.
 */
const SPACE = width + 16;

/**
 * The highlight is 8 larger than the skill and shows as a rim of 4 all round.
 */
const Skill = (
  <FortSkill name="pveFASelectSkillItem" is={pveFASelectSkillItem}>
    {part(Button)}
    <Frame name="_select" look="select" tint={color.accent} width={width + 8} height={height + 8} active={false} />
  </FortSkill>
);

/** `canWait` lets the player put off the choice. */
export const SkillChoice = ({ is, canWait = false }: { is: Parts; canWait?: boolean }): Piece => (
  <Dialog title="5_pveFASelectSkill_1" closable={false} width={860} height={560} is={is}>
    <List name="_skills" horizontal width={3 * SPACE} height={height + 12} space={SPACE} y={14} cell={Skill} />
    {canWait && <TextButton name="_btnClose" lan="5_pveFASelectSkill_5" x={-120} y={-216} />}
    <TextButton name="_btnSelect" lan="5_pveFASelectSkill_2" kind="main" x={canWait ? 120 : 0} y={-216} />
  </Dialog>
);

/**
 * With `canWait` both buttons appear, at -120 and 120; without it the select button moves to the
 * centre.
 */
export default <SkillChoice is={pveFASelectSkill} canWait />;
