/*
 * Lays out a ranking with three podium places, a list, the player's own row and a likes counter.
 * Offsets from width / 2 tie pieces to the row edges, so they follow a new RANK_ROW width. The
 * banners and both likes blocks of the player start inactive and stay hidden until a script shows
 * them.
 */
import { color, font, GuildBanner, Image, Likes, List, OwnRank, Podium, RANK_ROW, RankRow, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { pveFortItemRank } from '@/rankings/pveFortItemRank';
import { pveFortRank } from '@/rankings/pveFortRank';
import { rank123 } from '@/rankings/rank123';

const { width, space } = RANK_ROW;
const LIKES = 110;

/**
 * _labValue and _valueRoot share one spot: a plain text, or an empty node of 236 by 32 for other
 * content.
 */
const Place = ({ rank, x, y }: { rank: number; x: number; y: number }) => (
  <Podium name={`_place${rank}`} rank={rank} is={rank123} x={x} y={y}>
    <GuildBanner y={40} scaleX={0.66} scaleY={0.66} active={false} />
    <Text name="_labValue" lan="" size={font.small} tint={color.gold} y={-62} width={236} />
    <node name="_valueRoot" width={236} height={32} y={-62} />
    <Likes x={66} y={64} />
  </Podium>
);

/**
 * The banner sits 120 in from the left edge, the likes 66 in from the right.
 */
const Row = (
  <RankRow name="pveFortItemRank" side={LIKES} is={pveFortItemRank}>
    <GuildBanner x={120 - width / 2} scaleX={0.56} scaleY={0.56} active={false} />
    <Likes x={width / 2 - 66} />
  </RankRow>
);

/** Other prefabs can have it as a part of theirs. */
export const PveFortRank = (props: NodeProps): Piece => (
  <node {...props} width={790} height={600} is={pveFortRank}>
    <Place rank={2} x={-263} y={202} />
    <Place rank={1} x={0} y={212} />
    <Place rank={3} x={263} y={202} />
    <List name="_list" width={width} height={280} space={space} y={-30} cell={Row} />
    <OwnRank name="_own" side={LIKES} y={-218}>
      <GuildBanner x={132 - width / 2} scaleX={0.56} scaleY={0.56} active={false} />
      <node name="_myLikes" active={false}>
        <Text name="_labMyLikes" size={font.small} tint={color.soft} align="right" x={width / 2 - 70} width={52} />
        <Image path="kit/iconLike" tint={color.soft} width={24} height={24} x={width / 2 - 38} />
      </node>
    </OwnRank>
    <node name="_likes" width={width} height={28} y={-280} active={false}>
      <Text lan="4_MA27" size={font.small} tint={color.soft} align="right" x={width / 2 - 70} width={260} />
      <Text name="_nuumLimit" size={font.small} bold align="right" x={width / 2 - 16} width={52} />
    </node>
  </node>
);

/**
 * Stands here without props, while pvpTopRank passes a name and y. Size and script come after the
 * spread, so a caller can't override them.
 */
export default <PveFortRank />;
