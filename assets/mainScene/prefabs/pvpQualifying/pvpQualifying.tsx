/*
 * Lays out the qualifying screen: group emblems, own rank and side buttons on the left, the
 * ranking list on the right, and attempts and match buttons below. Side, the notice for a closed
 * season and the list row are built first and placed in the screen at the end. pvpQualifying
 * drives the page and pvpQualifyingItem each row.
 */
import { color, Frame, font, HomeButton, List, RANK_ROW, RankRow, Rich, Screen, Text, TextButton } from '@kit';
import { Button, type Piece, part, Skeleton, Sprite } from '@/engine';
import { pvpQualifying } from '@/modes/qualifying/pvpQualifying';
import { pvpQualifyingItem } from '@/modes/qualifying/pvpQualifyingItem';
import { Reminder } from '@/player/Reminder';

/**
 * The fight button and the _labOwn text share the place at x 310, so a row should show one of the
 * two: a fight for others, the text for the player's own row.
 */
const row = (
  <RankRow name="pvpQualifyingItem" side={150} is={pvpQualifyingItem}>
    <TextButton name="_btnFight" lan="3_pvpPointsRace9" kind="main" size={font.small} width={130} height={48} x={310} />
    <Text name="_labOwn" lan="5_pvpQualifying9" size={font.small} tint={color.accent} x={310} width={130} />
  </RankRow>
);

/** An emblem that leads to a group. */
const Group = ({ name, size, x, y }: { name: string; size: number; x: number; y: number }): Piece => (
  <node name={name} width={size} height={size} x={x} y={y}>
    {part(Button)}
    <node name="emblem" width={size} height={size}>
      <Sprite />
    </node>
  </node>
);

/**
 * The animation's path comes from the node's name: _UI_0106_01jjanhj loses its first four
 * characters and loads spine/uiSpine/0106_01jjanhj. The prefix is cut without a check, so each
 * name has to begin with _UI_, and renaming a node also changes which animation it loads. The node
 * starts hidden.
 */
const Effect = ({ name }: { name: string }): Piece => (
  <node name={name} active={false}>
    <Skeleton path={`spine/uiSpine/${name.slice('_UI_'.length)}`} />
  </node>
);

/**
 * One large emblem stands in the middle with two small ones at its lower left and right, all
 * pressable through Group. The rank, the tips and the upgrade button sit in _bgMyInfo, so they can
 * be hidden together. Both effects are children of the upgrade button and so move and vanish with
 * it. The four lesser buttons form a grid, 156 apart across and 66 down, and the reward button
 * alone carries a Reminder.
 */
const Side = (
  <Frame width={330} height={590} x={-440} y={-28}>
    <Group name="_btnGroup1" size={150} x={0} y={196} />
    <Text name="_labGroup" lan="" size={font.head} bold tint={color.gold} y={106} />
    <Group name="_btnGroup2" size={70} x={-100} y={110} />
    <Group name="_btnGroup3" size={70} x={100} y={110} />
    <node name="_bgMyInfo" y={0}>
      <Text name="_labMyRank" lan="" size={font.small} y={44} width={300} />
      <Rich name="_richTextUpTips" size={font.small} tint={color.soft} width={290} y={10} />
      <TextButton name="_btnUpgrade" lan="5_pvpQualifying22" kind="main" width={200} y={-44}>
        <Effect name="_UI_0106_01jjanhj" />
        <Effect name="_UI_0106_02jjanxh" />
      </TextButton>
    </node>
    <TextButton name="_btnReward" lan="5_pvpQualifying19" size={font.small} width={146} x={-78} y={-120}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnRecord" lan="5_pvpQualifying21" size={font.small} width={146} x={78} y={-120} />
    <TextButton name="_btnShop" lan="5_pvpQualifying20" size={font.small} width={146} x={-78} y={-186} />
    <TextButton name="_btnDefence" lan="5_pvpQualifying17" size={font.small} width={146} x={78} y={-186} />
    <Text name="_labBuyTimes" lan="" size={font.tiny} tint={color.soft} y={-236} width={300} />
    <node y={-262}>
      <Text text="VIP" size={font.tiny} tint={color.gold} align="right" x={-4} />
      <Text name="_vip_level" size={font.tiny} tint={color.gold} align="left" x={2} />
    </node>
  </Frame>
);

/**
 * Starts hidden and is as wide as a ranking row. Its lower edge is at 258 - 22 = 236 and the
 * list's top at -8 + 240 = 232, so showing it covers no row.
 */
const Closed = (
  <Frame name="_lockdesc_bg" look="row" active={false} width={RANK_ROW.width} height={44} x={180} y={258}>
    <Text lan="5_pvpQualifying44" size={font.small} tint={color.gold} width={740} />
  </Frame>
);

/**
 * The match button and _btnMatch0 share one place: the first starts a match, and the second is a
 * plain frame with a time in it, for when none can be started. Only one of them should be visible.
 * The list takes its width and step from RANK_ROW, the same source as the closed notice's width.
 */
export default (
  <Screen title="5_pvpQualifying1" bar={<HomeButton />} is={pvpQualifying}>
    {Side}
    <List name="_scrollview" width={RANK_ROW.width} height={480} x={180} y={-8} space={RANK_ROW.space} cell={row} />
    {Closed}
    <Text name="_labTimes" lan="" size={font.body} bold align="left" x={-210} y={-300} width={300} />
    <TextButton name="_btnBuy" lan="qualifying_buy" size={font.small} width={150} x={190} y={-300} />
    <TextButton name="_btnMatch" lan="3_pvpPointsRace12" kind="main" width={220} x={450} y={-300} />
    <Frame name="_btnMatch0" look="buttonPlain" width={220} height={56} x={450} y={-300}>
      <Text name="_btnMatch0Time" bold tint={color.soft} />
    </Frame>
  </Screen>
);
