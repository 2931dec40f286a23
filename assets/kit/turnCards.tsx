/*
 * Lays out an activity page with the big reward and a list of rewards at the left, the grid of
 * cards at the right, and the cost and the button for the next floor below the grid. `card` runs
 * once for each place in the grid, while `group` is a single piece handed to the list as its cell.
 * No state is kept here: a card's face and back and both layers of the big reward are all built
 * together, and only `_effect` starts inactive. The caller's `is` goes on to `ActivityPage`.
 */
import { turnCardGrid } from '@/activities/turn_card/activityTurnCardGridPrefab';
import { activityTurnCardRewardPrefab } from '@/activities/turn_card/activityTurnCardRewardPrefab';
import { COLUMNS, ROWS } from '@/activities/turn_card/cards';
import { Button, type Parts, type Piece, part, Skeleton } from '@/engine';
import { ActivityPage } from './activities';
import { TextButton } from './buttons';
import { Frame, Image } from './frames';
import { Claimed, ItemIcon } from './items';
import { List } from './list';
import { Rich, Text } from './text';
import { color, font } from './theme';

/**
 * The side of a card and of its `_back`, which has to be as large as the face to cover it. The
 * glow in `_kuang` is larger and reaches past the edges.
 */
const CARD = 80;
/**
 * The distance between the middles of neighbouring cards, which leaves a gap of 4. Places count
 * from the middle of the grid, so it stays centred whatever `COLUMNS` and `ROWS` are: 5 columns,
 * for example, would run from x -168 to 168.
 */
const PITCH = 84;
/**
 * The column at the left, from x -482 to -182. The layers of the big reward and its button share
 * the width, so that the whole panel answers a tap.
 */
const SIDE = { width: 300, x: -332 } as const;

/** The first one lies at the lower left. */
const card = (_: unknown, i: number): Piece => (
  <node
    name={`${i}`}
    width={CARD}
    height={CARD}
    x={((i % COLUMNS) - (COLUMNS - 1) / 2) * PITCH}
    y={(Math.floor(i / COLUMNS) - (ROWS - 1) / 2) * PITCH}
    is={turnCardGrid}
  >
    {part(Button)}
    <Frame look="row" width={CARD} height={CARD} />
    <Image name="_kuang" path="kit/glow" tint={{ ...color.gold, a: 190 }} width={140} height={130} />
    <ItemIcon size={74} />
    <Image name="_jia" path="kit/iconPlus" tint={color.gold} width={40} height={40} />
    <Frame name="_back" look="buttonPlain" border={16} tint={color.accent} width={CARD} height={CARD}>
      <Image path="kit/iconStar" tint={{ ...color.accent, a: 150 }} width={36} height={36} />
    </Frame>
  </node>
);

/**
 * One row of the reward list, with places counted from its middle. The name runs from -78 to 68
 * and the number ends at 134 and begins at 70, so widening either makes them overlap. `_get`
 * shares x -112 with the icon to stay centred on it.
 */
const group = (
  <Frame name="activityTurnCardRewardPrefab" look="row" width={290} height={62} is={activityTurnCardRewardPrefab}>
    <ItemIcon size={54} x={-112} />
    <Text name="_name" lan="" size={font.small} align="left" x={-78} width={146} height={52} />
    <Text name="_num" size={font.small} bold align="right" x={134} width={64} />
    <Claimed name="_get" scaleX={0.56} scaleY={0.56} x={-112} />
  </Frame>
);

/** Floors of cards with a big reward among them; the look of a `TurnCardPage`. */
export const TurnCardsPage = ({ title, is }: { title: string; is: Parts }): Piece => (
  <ActivityPage title={title} text="turnCard_text" time="_timeCoutdown" is={is}>
    <Frame name="big" look="row" tint={color.gold} width={SIDE.width} height={126} x={SIDE.x} y={192}>
      <node name="_jiaLayer" width={SIDE.width} height={126}>
        <Image path="kit/iconPlus" tint={color.gold} width={48} height={48} x={-100} />
        <Text lan="4_activity10" size={font.body} bold tint={color.gold} align="left" x={-54} width={190} />
      </node>
      <node name="_itemLayer" width={SIDE.width} height={126}>
        <ItemIcon size={90} x={-92} />
        <Text name="_bigName" lan="" size={font.small} bold align="left" x={-36} y={34} width={176} />
        <Text name="_bigNum" size={font.small} tint={color.gold} align="left" x={-36} y={8} width={80} />
        <Text
          name="_again"
          lan="4_activity22"
          size={font.tiny}
          tint={color.soft}
          align="left"
          x={-36}
          y={-22}
          width={176}
        />
        <Claimed name="_get" scaleX={0.92} scaleY={0.92} x={-92} />
      </node>
      <node name="_btnChoice" width={SIDE.width} height={126}>
        {part(Button)}
      </node>
    </Frame>
    <Text
      name="_floor"
      lan=""
      size={font.small}
      bold
      tint={color.accent}
      align="left"
      x={SIDE.x - 144}
      y={108}
      width={280}
    />
    <List name="_scrollview" width={290} height={330} x={SIDE.x} y={-80} space={68} cell={group} />
    <node name="_grid" x={166} y={44}>
      {Array.from({ length: COLUMNS * ROWS }, card)}
    </node>
    <node name="_effect" x={166} active={false} scaleX={0.4} scaleY={0.4}>
      <Skeleton />
    </node>
    <Rich name="_costNum" size={font.small} align="left" x={-114} y={-214} width={194} />
    <Text name="_diamondNum" lan="" size={font.small} tint={color.accent} x={195} y={-214} width={250} />
    <TextButton name="_nextBtn" lan="4_activity26" kind="main" width={150} height={52} x={400} y={-214} />
  </ActivityPage>
);
