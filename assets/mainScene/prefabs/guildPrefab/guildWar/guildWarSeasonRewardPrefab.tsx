/*
 * Lays out the dialog of war tasks, with a count above the list. Width and spacing come from
 * TASK_ITEM, so the list keeps in step with the kit's card.
 */
import { color, Dialog, font, List, TASK_ITEM, Text } from '@kit';
import { guildWarSeasonRewardPrefab } from '@/guild/war/guildWarSeasonRewardPrefab';
import guildWarSeasonRewardItemPrefab from './guildWarSeasonRewardItemPrefab';

export default (
  <Dialog title="gvg_tasks" width={980} height={600} is={guildWarSeasonRewardPrefab}>
    <Text name="_count" size={font.small} tint={color.gold} y={216} width={200} />
    <List
      name="_scrollview"
      width={TASK_ITEM.width}
      height={460}
      y={-40}
      space={TASK_ITEM.space}
      cell={guildWarSeasonRewardItemPrefab}
    />
  </Dialog>
);
