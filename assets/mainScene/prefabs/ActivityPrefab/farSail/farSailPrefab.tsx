/*
 * Lays out the main far sail screen, with the ranking panel at the left, the ship in the middle, a
 * column of doors at the right and three draw buttons along the bottom. The ranking panel has two
 * tabs over one area, with the player ranking and the reward bands as its two views. The small
 * builders `sail` and `door` turn an index into a position, so the order of the calls sets the
 * order on screen.
 */
import {
  CheckBox,
  color,
  Frame,
  font,
  HomeButton,
  Image,
  ItemNum,
  List,
  RankMark,
  Screen,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { farSailPrefab } from '@/activities/far_sail/farSailPrefab';
import { farSailRankItem1Prefab, farSailRankItem2Prefab } from '@/activities/far_sail/farSailRankItems';
import { part, Skeleton, Sprite, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';

const SIDE = { width: 330, height: 540 };
/**
 * At a pitch of 64 the rank rows leave a gap of 6, and five of them take 314 of the list's 318.
 */
const ROW = { width: 306, height: 58 };

/**
 * `_vacant` and `_name` start at the same x, so a row should show one or the other.
 */
const place = (
  <Frame name="farSailRankItem1Prefab" look="row" {...ROW} is={farSailRankItem1Prefab}>
    <RankMark x={-122} scaleX={0.8} scaleY={0.8} />
    <Text name="_vacant" lan="4_activity8" size={font.small} tint={color.soft} align="left" x={-84} width={150} />
    <Text name="_name" size={font.small} align="left" x={-84} width={140} />
    <Text name="_score" size={font.small} bold tint={color.gold} align="right" x={142} width={90} />
  </Frame>
);

/**
 * The height comes after the spread so that 48 replaces the row's 58. With a pitch of 54 the gap
 * is again 6.
 */
const band = (
  <Frame name="farSailRankItem2Prefab" look="row" {...ROW} height={48} is={farSailRankItem2Prefab}>
    <Text name="_band" size={font.small} bold tint={color.accent} align="left" x={-140} width={70} />
    <Text name="_reward" lan="" size={font.small} align="right" x={142} width={200} />
  </Frame>
);

/**
 * `_ranks` groups the list with the player's own line and the detail button, so the whole view can
 * be switched at once. `_scrollBands` covers the same area and must not show together with it.
 * `_rankTip` lies outside both and is unaffected by switching them.
 */
const ranking = (
  <Frame name="ranking" look="panel" {...SIDE} x={-446} y={-26}>
    <node name="_tabs" y={236}>
      {part(ToggleGroup)}
      <Tab name="_tabRank" lan="farSail_ranking" size={font.small} width={150} x={-78} />
      <Tab name="_tabBands" lan="farSail_bands" size={font.small} width={150} x={78} />
    </node>
    <node name="_ranks">
      <List name="_scrollRank" width={ROW.width} height={318} y={40} space={64} cell={place} />
      <Text lan="farSail_own" size={font.small} tint={color.soft} align="left" x={-146} y={-146} width={110} />
      <Text name="_ownRank" size={font.body} bold align="left" x={-40} y={-146} width={50} />
      <Text
        name="_ownScore"
        lan=""
        size={font.small}
        bold
        tint={color.gold}
        align="right"
        x={146}
        y={-146}
        width={120}
      />
      <TextButton name="_btnDetail" lan="farSail_detail" size={font.small} width={150} height={44} y={-194} />
    </node>
    <List name="_scrollBands" width={ROW.width} height={400} y={0} space={54} cell={band} />
    <Text name="_rankTip" lan="" size={font.tiny} tint={color.soft} y={-242} width={310} />
  </Frame>
);

/**
 * The count goes into each node name, as in `_sail10`, `_label10` and `_cost10`. The buttons stand
 * 210 apart, at x -66, 144 and 354, which leaves 20 between them. Icon and cost are children
 * placed at y 50, just above the button's top edge at 31.
 */
const sail = (num: 1 | 10 | 100, i: number) => (
  <TextButton
    name={`_sail${num}`}
    label={`_label${num}`}
    lan=""
    kind={num === 1 ? 'plain' : 'main'}
    size={font.head}
    width={190}
    height={62}
    x={-66 + i * 210}
    y={-292}
    is={Reminder}
  >
    <node name={`_icon${num}`} width={34} height={34} x={-30} y={50}>
      <Sprite />
    </node>
    <Text name={`_cost${num}`} size={font.body} bold outline={color.deep} align="left" x={-8} y={50} />
  </TextButton>
);

/**
 * Each step of `i` moves a door 66 down, so the four stand at y 190, 124, 58 and -8.
 */
const door = (name: string, lan: string, i: number) => (
  <TextButton name={name} lan={lan} size={font.small} width={150} height={52} x={522} y={190 - i * 66} is={Reminder} />
);

/**
 * `as const` keeps 1, 10 and 100 as literal types, which `sail` requires; a plain array would
 * widen them to number.
 */
export default (
  <Screen
    title="farSail_title"
    background="public/img/bg/space"
    bar={
      <>
        <ItemNum x={400} y={-36} />
        <HomeButton />
      </>
    }
    is={farSailPrefab}
  >
    <Image path="mainScene/img/farSail/mother_ship" width={560} height={300} x={150} y={40} />
    <node name="_boat" x={150} y={30}>
      <Skeleton />
    </node>
    {ranking}
    <Text name="_time" lan="" size={font.small} tint={color.gold} x={150} y={262} width={320} />
    <Text name="_next" lan="" size={font.body} bold outline={color.deep} x={150} y={230} width={560} />
    <Text name="_drawNum" lan="" size={font.small} tint={color.accent} x={150} y={-186} width={300} />
    {door('_btnTimes', 'farSail_times', 0)}
    {door('_btnExchange', 'farSail_exchange', 1)}
    {door('_btnShop', 'farSail_shop', 2)}
    {door('_btnGift', 'farSail_packs', 3)}
    {([1, 10, 100] as const).map(sail)}
    <CheckBox name="_toggle" lan="draws_skip" x={430} y={-204} />
  </Screen>
);
