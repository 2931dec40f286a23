/*
 * Adds a label for unfinished tasks to the kit's task card. The card takes its name and component
 * from the caller, because guildWar2RewardsPrefab uses it too; a change here shows in both task
 * lists.
 */
import { color, font, TaskItem, Text } from '@kit';
import type { Parts, Piece } from '@/engine';
import { guildWarSeasonRewardItemPrefab } from '@/guild/war/guildWarSeasonRewardPrefab';

/** A task of a war, with what it asks for. */
export const WarTask = (props: { name: string; is: Parts }): Piece => (
  <TaskItem text="_descrip" {...props}>
    <Text name="_labNoComplete" lan="activity_ahead" size={font.small} tint={color.soft} x={370} width={130} />
  </TaskItem>
);

export default <WarTask name="guildWarSeasonRewardItemPrefab" is={guildWarSeasonRewardItemPrefab} />;
