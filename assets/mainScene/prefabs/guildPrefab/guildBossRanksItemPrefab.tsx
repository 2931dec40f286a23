/*
 * Draws a row of the full boss ranking that serves players and guilds alike: a player's head and a
 * guild's banner are stacked at one spot, as are the medal and the plain rank number.
 */
import { color, Frame, font, GuildBanner, Head, Text } from '@kit';
import { part, picture, Sprite } from '@/engine';
import { guildBossRanksItemPrefab } from '@/guild/boss/guildBossRanksItemPrefab';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

export const WIDTH = 780;
/**
 * Ordered by place, so the medal of place n is at index n - 1. The component receives the array as
 * rankArr.
 */
const medals = [1, 2, 3].map((place) => picture(`public/rank/rank${place}`));

/**
 * The row carries two components: its own, set up with the medals, and the one that makes it a
 * list item. The name ends at 34 and the score begins at 70, so long values stay apart.
 */
export default (
  <Frame
    name="guildBossRanksItemPrefab"
    look="row"
    width={WIDTH}
    height={80}
    is={[part(guildBossRanksItemPrefab, { rankArr: medals }), ScrollViewEItem]}
  >
    <node name="_imgRank" width={54} height={54} x={-346}>
      <Sprite />
    </node>
    <Text name="_labRank" size={font.head} bold x={-346} width={70} />
    <Head x={-270} scaleX={0.68} scaleY={0.68} />
    <GuildBanner x={-270} scaleX={0.56} scaleY={0.56} />
    <Text name="_labName" bold align="left" x={-216} y={14} width={250} />
    <Text name="_labServer" size={font.tiny} tint={color.soft} align="left" x={-216} y={-16} width={250} />
    <Text name="_labScore" tint={color.gold} align="right" x={370} width={300} />
  </Frame>
);
