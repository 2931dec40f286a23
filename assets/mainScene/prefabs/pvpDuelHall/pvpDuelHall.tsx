/*
 * Lays out the hall page of the duel: the facts with the ranking, a podium for the best three, a
 * row of three buttons below it and the line-up button under that. `pvpDuelHall` sits on the root,
 * while each podium figure has its own `pvpDuel123Item`.
 */
import { color, Figure, Fill, font, HallFacts, Row, Text, TextButton } from '@kit';
import { type Piece, Skeleton } from '@/engine';
import { pvpDuel123Item, pvpDuelHall } from '@/modes/duel/pvpDuelHall';

const FACTS = [
  ['_labSeason', 'duel_season'],
  ['_labArea', 'duel_area'],
  ['_labSchedule', 'duel_state'],
  ['_labTime', 'duel_time'],
  ['_labMyRank', 'rank_own'],
] as const;

/**
 * The buttons land at x = -30, 200 and 430, so the middle one lies under the podium, which is also
 * at 200.
 */
const WAYS = [
  ['_btnShop', 'arena_shop'],
  ['_btnRecord', 'record_title'],
  ['_btnReward', 'rank_rewards'],
] as const;

/**
 * The order 2, 1, 3 puts the first place in the middle of the row. The name carries the place, not
 * the position, so `pvpDuel123Item_1` is the second child.
 */
const Podium: Piece = (
  <Row name="_layoutRank123" gap={14} x={200} y={60}>
    {[2, 1, 3].map((place) => (
      <Figure name={`pvpDuel123Item_${place}`} is={pvpDuel123Item}>
        <node name="_spineUser" scaleX={0.5} scaleY={0.5} y={-16}>
          <Skeleton />
        </node>
      </Figure>
    ))}
  </Row>
);

export default (
  <node width={1280} height={640} is={pvpDuelHall}>
    <node name="_nodeFit" width={1280} height={640}>
      <Fill />
      <HallFacts facts={FACTS} ranking="duel_ranking" />
      <Text lan="duel_best" size={font.head} bold tint={color.gold} x={200} y={234} width={600} />
      {Podium}
      {WAYS.map(([name, lan], i) => (
        <TextButton name={name} lan={lan} width={216} height={56} x={-30 + 230 * i} y={-110} />
      ))}
      <TextButton name="_btnEmbattle" lan="arena_lineUp" kind="main" width={216} height={64} x={430} y={-210} />
    </node>
  </node>
);
