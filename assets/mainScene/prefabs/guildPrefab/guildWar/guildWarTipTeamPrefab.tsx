/*
 * Lays out a small dialog about one team: its queue mark, owner, combat power and a line of five
 * units.
 */
import { color, Dialog, font, ItemList, QueueMark, Text } from '@kit';
import { guildWarTipTeamPrefab } from '@/guild/war/guildWarTipTeamPrefab';

/**
 * The power sits inside a node at -98, so its own -62 puts it at -160, right under the start of
 * the name.
 */
export default (
  <Dialog width={560} height={270} is={guildWarTipTeamPrefab}>
    <QueueMark x={-210} y={92} />
    <Text name="_userName" size={font.head} bold align="left" x={-160} y={92} width={220} />
    <node name="_combat" width={300} height={30} x={-98} y={48}>
      <Text lan="embattle_combat" size={font.small} tint={color.soft} align="left" x={-150} width={100} />
      <Text name="_power" bold tint={color.gold} align="left" x={-62} width={200} />
    </node>
    <ItemList name="_units" columns={5} lines={1} y={-40} />
  </Dialog>
);
