import { ChipSkill, color, Frame, font, Text } from '@kit';
import type { Piece } from '@/engine';
import { simulateChipSkillItemPrefab } from '@/modes/challenge/simulate/simulateChipSkillItemPrefab';

/** A chip skill with its name. */
export const ChipSkillCell = (): Piece => (
  <node name="simulateChipSkillItemPrefab" width={112} height={116} is={simulateChipSkillItemPrefab}>
    <ChipSkill y={14} />
    <Text name="_name" lan="" size={font.small} y={-44} width={110} />
    <Frame name="_chosen" look="select" tint={color.accent} width={96} height={96} y={14} active={false} />
    <node name="_btn" width={112} height={116} />
  </node>
);
