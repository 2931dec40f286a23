/*
 * Help dialog with a description and a scrolling list of rates, one `Rate` row per entry; `Rate`
 * is exported so other lists can use it as a cell.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { wishHelpItem, wishHelpPrefab } from '@/economy/wishing/wishHelpPrefab';

/** What something is, and how likely. */
export const Rate = (
  <node name="wishHelpItem" width={600} height={40} is={wishHelpItem}>
    <Frame name="_bg" look="row" width={600} height={40} />
    <Text name="_title" lan="" size={font.small} align="left" x={-280} width={400} />
    <Text name="_rate" size={font.small} tint={color.gold} align="right" x={280} width={140} />
  </node>
);

/**
 * Rows are 40 high at a pitch of 44, leaving gaps of 4; six fit whole in the 280-high list.
 */
export default (
  <Dialog title="wishpool_help_title" width={700} height={560} is={wishHelpPrefab}>
    <Text name="_desc" lan="" size={font.small} tint={color.soft} width={600} height={120} y={138} />
    <Text lan="wishpool_rate_title" bold y={58} width={600} />
    <List name="_titleLayer" width={600} height={280} space={44} y={-108} cell={Rate} />
  </Dialog>
);
