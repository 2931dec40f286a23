/*
 * Lets the player reorder saved teams in a list, each row showing its number, its line-up and
 * buttons to move it earlier or later.
 */
import { color, Dialog, Frame, font, List, SavedQueue, Text, TextButton } from '@kit';
import { pvpPeakSwitchTeam, pvpPeakSwitchTeamItem } from '@/modes/arena/pvpPeakSwitchTeam';

const row = (
  <Frame name="pvpPeakSwitchTeamItem" look="row" width={760} height={196} is={pvpPeakSwitchTeamItem}>
    <Text name="_labQueue" size={font.title} bold tint={color.gold} x={-340} />
    <SavedQueue x={-70} />
    <TextButton name="_btnUp" lan="arena_earlier" size={font.small} width={130} height={48} x={290} y={34} />
    <TextButton name="_btnDown" lan="arena_later" size={font.small} width={130} height={48} x={290} y={-34} />
  </Frame>
);

/**
 * Rows 196 high step by 202, so three of them with two gaps of 6 fill the height of 600 exactly.
 */
export default (
  <Dialog title="arena_order" width={840} height={700} is={pvpPeakSwitchTeam}>
    <List name="_scrollview" width={760} height={600} y={-30} space={202} cell={row} />
  </Dialog>
);
