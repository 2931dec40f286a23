/*
 * Lays out the introduction screen of a unit. The left side holds its figure with chat lines
 * running over it, and below that a panel with a radar chart, data rows and star ratings. The
 * right side has three tabs above an empty content node of the size PAGE, which is where the
 * chosen page has room.
 */
import { color, Frame, font, HomeButton, Image, List, RaceAndName, Row, Screen, Tab, Text } from '@kit';
import { Graphics, Mask, nodesOf, type Piece, part, RichText, Skeleton, Sprite, ToggleGroup } from '@/engine';
import { heroIntroduction } from '@/social/introduction/heroIntroduction';
import { heroIntroductionChatPrefab } from '@/social/introduction/heroIntroductionChatPrefab';
import { FULL, heroIntroductionRadar } from '@/social/introduction/heroIntroductionRadar';
import { heroIntroductionDataPrefab, heroIntroductionStarItemPrefab } from '@/social/introduction/rows';
import { PAGE } from './page';

/**
 * Maps the name of each tab's node to its label; the order of the entries is the order of the tabs
 * from left to right.
 */
const PAGES = {
  heroIntroductionCollocationPrefab: 'heroIntroduction_build',
  heroIntroductionCommentPrefab: 'heroIntroduction_comments',
  heroIntroductionFormationPrefab: 'heroIntroduction_teams',
};
/**
 * Used for both the chart's node size and its longest side, so the drawing always fits its 152 by
 * 152 node.
 */
const RADIUS = 76;

/**
 * Anchored at the left edge, so its x position marks where the text begins, whatever its length.
 */
const bullet = (
  <node name="bullet" anchorX={0}>
    <RichText fontSize={font.small} lineHeight={26} color={color.text} />
  </node>
);

/** Which colours and length a chart has is set by its place. */
const Chart = ({ name, rings = false }: { name: string; rings?: boolean }): Piece => (
  <node name={name} x={-120} y={-160} width={2 * RADIUS} height={2 * RADIUS}>
    {part(Graphics)}
    {part(heroIntroductionRadar, { side_max_length: RADIUS, fill: !rings, side_percent: Array(6).fill(FULL) })}
  </node>
);

/**
 * As high as the list's spacing of 28, so the rows touch and six of them fill the 168 high list.
 */
const dataRow = (
  <node name="heroIntroductionDataPrefab" width={200} height={28} is={heroIntroductionDataPrefab}>
    <Text name="_lab1" lan="" size={font.tiny} tint={color.soft} align="left" x={-98} width={120} />
    <Text name="_lab2" size={font.small} bold align="right" x={98} width={70} />
  </node>
);

/**
 * The stars are named _space1 to _space5 and stand 28 apart, from x -82 to 30. That leaves them
 * clear of the left label, which ends at -110, and of the right one, which begins at 70.
 */
const starRow = (
  <node name="heroIntroductionStarItemPrefab" width={420} height={30} is={heroIntroductionStarItemPrefab}>
    <Text name="_lab1" lan="" size={font.small} align="left" x={-200} width={90} />
    {[1, 2, 3, 4, 5].map((place) => (
      <Image name={`_space${place}`} path="kit/iconStar" width={22} height={22} x={-110 + place * 28} />
    ))}
    <Text name="_lab2" lan="" size={font.tiny} tint={color.soft} align="right" x={200} width={130} />
  </node>
);

/**
 * The order of children sets what covers what: the chat comes after the figure to run over it, and
 * _rings comes before _radar so that the filled shape lies on the rings. Both charts share one
 * place and must move together. The Mask clips chat lines to the 440 by 300 node, and the bullet
 * is passed in as a template, not placed here. The still picture is active at first and the
 * skeleton is not.
 */
export default (
  <Screen
    title="heroIntroduction_title"
    background="mainScene/img/varkon/bay"
    bar={<HomeButton />}
    is={heroIntroduction}
  >
    <node name="_lihuiSpine" x={-400} y={-80} scaleX={0.6} scaleY={0.6} active={false}>
      <Skeleton />
    </node>
    <node name="_imgHeroStand" width={270} height={310} x={-400} y={96}>
      <Sprite />
    </node>
    <RaceAndName x={-440} y={240} />
    <node
      name="_chat"
      width={440}
      height={300}
      x={-400}
      y={70}
      is={part(heroIntroductionChatPrefab, { pfbItem: nodesOf(bullet)[0] })}
    >
      <Mask />
    </node>
    <Frame look="panel" width={448} height={290} x={-400} y={-200}>
      <node y={208}>
        <Chart name="_rings" rings />
        <Chart name="_radar" />
      </node>
      <List name="_data" width={210} height={168} x={110} y={50} space={28} cell={dataRow} />
      <List name="_marks" width={430} height={90} y={-92} space={30} cell={starRow} />
    </Frame>
    <Row name="_tabs" gap={12} x={236} y={252}>
      <ToggleGroup />
      {Object.entries(PAGES).map(([name, lan]) => (
        <Tab name={name} lan={lan} width={180} />
      ))}
    </Row>
    <node name="_content" {...PAGE} x={236} y={-62} />
  </Screen>
);
