/*
 * Shows the clearing teams in a dialog, with a count above a vertical list.
 */
import { color, Dialog, List, Text } from '@kit';
import { guildWarClearPrefab } from '@/guild/war/guildWarClearPrefab';
import guildWarClearItemPrefab, { TEAM_ROW } from './guildWarClearItemPrefab';

/**
 * The list's width and step come from `TEAM_ROW`, beside the cell's own layout. At 460 high it
 * shows three full rows and part of a fourth.
 */
export default (
  <Dialog title="gvg_wipeOuts" width={640} height={600} is={guildWarClearPrefab}>
    <Text name="_count" lan="" tint={color.gold} y={214} width={400} />
    <List
      name="_scrollview"
      width={TEAM_ROW.width}
      height={460}
      y={-40}
      space={TEAM_ROW.space}
      cell={guildWarClearItemPrefab}
    />
  </Dialog>
);
