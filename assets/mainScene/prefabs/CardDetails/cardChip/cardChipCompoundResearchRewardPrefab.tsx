/*
 * Lays out the dialog for the research reward: the chip, its name, progress as text and bar, a tip
 * and a confirm button. `_txt_costExp` and `_rwPro` are named as in the research frame of the
 * compounding screen.
 */
import { Bar, ChipIcon, color, Dialog, font, Text, TextButton } from '@kit';
import { cardChipCompoundResearchRewardPrefab } from '@/units/chips/compound/cardChipCompoundResearchRewardPrefab';

export default (
  <Dialog title="chip_research" width={560} height={440} is={cardChipCompoundResearchRewardPrefab}>
    <ChipIcon size={120} y={84} />
    <Text name="_labName" lan="" size={font.body} bold y={4} width={460} />
    <Text name="_txt_costExp" size={font.small} y={-34} width={300} />
    <Bar name="_rwPro" width={380} y={-58} />
    <Text name="_labTip" lan="" size={font.small} tint={color.soft} y={-92} width={480} />
    <TextButton name="_btnSure" lan="3_common2" kind="main" y={-160} />
  </Dialog>
);
