/*
 * Lays out the dialog of the player's teams, where a row shows the queue, its place on the map,
 * the saved line-up and an edit button.
 */
import { color, Dialog, Frame, font, List, QueueBadge, SavedQueue, Text, TextButton } from '@kit';
import { pvpColstarTeam, pvpColstarTeamItem } from '@/modes/pvp_cross/star_map/pvpColstarTeam';

const ROW = { width: 780, height: 192 };
/**
 * A row and the gap after it; the list is three of these high, 594, so three teams show whole.
 */
const SPACE = ROW.height + 6;

const row = (
  <Frame name="pvpColstarTeamItem" look="row" {...ROW} is={pvpColstarTeamItem}>
    <QueueBadge x={-320} y={20} active />
    <Text name="_labPoint" lan="" size={font.small} tint={color.soft} x={-320} y={-14} width={120} />
    <SavedQueue x={-30} />
    <TextButton name="_btnEdit" lan="colstar_edit" size={font.small} width={130} height={52} x={300} />
  </Frame>
);

export default (
  <Dialog title="colstar_teams" width={860} height={700} is={pvpColstarTeam}>
    <List name="_scrollview" {...ROW} height={SPACE * 3} y={-32} space={SPACE} cell={row} />
  </Dialog>
);
