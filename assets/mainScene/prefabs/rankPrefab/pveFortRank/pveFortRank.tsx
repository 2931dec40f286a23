import { color, font, GuildBanner, Image, Likes, List, OwnRank, RANK_ROW, RankRow, Text } from '@kit';
import { pveFortItemRank } from '@/modes/rank/pveFortItemRank';
import { pveFortRank } from '@/modes/rank/pveFortRank';

const { width, space } = RANK_ROW;
const LIKES = 110;

const Row = (
  <RankRow name="pveFortItemRank" side={LIKES} is={pveFortItemRank}>
    <GuildBanner x={120 - width / 2} scaleX={0.56} scaleY={0.56} active={false} />
    <Likes x={width / 2 - 66} />
  </RankRow>
);

export default (
  <node width={790} height={600} is={pveFortRank}>
    <List name="_list" width={width} height={462} space={space} y={64} cell={Row} />
    <OwnRank name="_own" side={LIKES} y={-218}>
      <Text name="_labMyLikes" size={font.small} tint={color.soft} align="right" x={width / 2 - 70} width={52} />
      <Image path="kit/iconLike" tint={color.soft} width={24} height={24} x={width / 2 - 38} />
    </OwnRank>
    <node name="_likes" width={width} height={28} y={-280}>
      <Text lan="4_MA27" size={font.small} tint={color.soft} align="right" x={width / 2 - 70} width={260} />
      <Text name="_nuumLimit" size={font.small} bold align="right" x={width / 2 - 16} width={52} />
    </node>
  </node>
);
