/*
 * Builds the parts of ranking screens: tabs, places of honour, rows, the player's own place and
 * side panels. Positions count from the middle of the parent, so rows that can change their width
 * derive their left edge from it. `GuildRanksScreen` joins the tabs, three `RankPlace` and one
 * `OwnPlace` around a list whose row the caller passes in. `RankRow` and `OwnRank` share `Who` and
 * the same score formula, which keeps their columns in line. Components fill the nodes by name, so
 * a rename here must be matched there.
 */
import { Button, type NodeProps, type Parts, type Piece, part, Sprite } from '@/engine';
import { guildRankPlace } from '@/guild/boss/guildRankPlace';
import { Reminder } from '@/player/Reminder';
import { rankToggle, rankToggleContainer } from '@/rankings/rankToggleContainer';
import { HomeButton, IconButton, TextButton } from './buttons';
import { Frame, Image, Screen } from './frames';
import { GuildBanner } from './guild';
import { ItemList } from './items';
import { List } from './list';
import { Head } from './shared';
import { Text } from './text';
import { color, font } from './theme';

/**
 * Tabs follow each other at 52 + 6 = 58. The guild screen gives them a height of 470, enough for
 * eight: 7 * 58 + 52 = 458.
 */
const TAB = { width: 200, height: 52 };

/**
 * One cell serves both levels: `_main` and `_sub` lie on each other at full size, and the
 * component decides which is seen. The button sits on the root, so the whole tab takes the touch,
 * while the reminder has its own node, 14 in from the sides and 8 from top and bottom.
 */
const RankToggle = (
  <node name="rankToggle" {...TAB} is={rankToggle}>
    {part(Button)}
    <Frame name="_main" look="buttonPlain" border={16} {...TAB} />
    <Frame name="_sub" look="tabSide" border={[6, 0, 0, 0]} {...TAB} />
    <Text name="_labTab" lan="" width={TAB.width - 30} />
    <node name="_red" width={TAB.width - 28} height={TAB.height - 16}>
      {part(Reminder)}
    </node>
  </node>
);

/** Rankings to choose from, in two levels; fill it with `$rankToggleContainer.setData`. */
export const RankTabs = ({ name = '_rankToggleContainerMain', ...props }: NodeProps): Piece => {
  // Read here because the node and the list inside it need the same height. The 500 applies when
  // the caller gives none; the guild screen gives 470 and both get that.
  const { height = 500 } = props;
  // Width, height and component come after the spread, so a caller can move or rename the tabs but
  // can't change their width.
  return (
    <node name={name} {...props} width={TAB.width} height={height} is={rankToggleContainer}>
      <List name="_rankTabs" width={TAB.width} height={height} space={TAB.height + 6} cell={RankToggle} />
    </node>
  );
};

/** A place of honour of a player or guild; fill it with `$guildRankPlace.setData`. */
export const RankPlace = ({ rank, ...props }: NodeProps & { rank: number }): Piece => (
  <Frame {...props} width={250} height={220} is={guildRankPlace}>
    <Image path={`public/rank/rank${rank}`} width={56} height={56} x={-88} y={76} />
    <Image name="_vacant" path="kit/iconPerson" tint={color.line} width={64} height={64} y={42} active={false} />
    <GuildBanner y={42} scaleX={0.85} scaleY={0.85} />
    <Head y={42} />
    <Text name="_labName" bold width={230} y={-30} />
    <Text name="_labServer" size={font.tiny} tint={color.soft} width={230} y={-58} />
    <Text name="_labScore" size={font.small} tint={color.gold} width={230} y={-84} />
  </Frame>
);

/** The rankings of a guild: `GuildRanks` is the base of their components. */
export const GuildRanksScreen = ({ title, row, is }: { title: string; row: Piece; is: Parts }): Piece => (
  <Screen title={title} background="public/img/bg/deck" bar={<HomeButton />} is={is}>
    <Frame name="_left" width={228} height={560} x={-494} y={-30}>
      <RankTabs height={470} y={34} />
      <TextButton name="_btn_reward" lan="rank_rewards" kind="main" width={196} y={-240} />
    </Frame>
    <node name="_places" width={790} height={220} x={40} y={140}>
      <RankPlace name="_place2" rank={2} x={-266} y={-8} />
      <RankPlace name="_place1" rank={1} y={8} />
      <RankPlace name="_place3" rank={3} x={266} y={-8} />
    </node>
    <List name="_list" width={780} height={250} space={86} x={40} y={-110} cell={row} />
    <OwnPlace x={40} y={-290} />
  </Screen>
);

/**
 * Uses the same component as `RankPlace`, so it offers the same node names. `_vacant` is an empty
 * node here: the name exists for the component, but a vacant place shows no picture. Head and
 * banner share one spot, since a place belongs to a player or a guild. As a `const` below
 * `GuildRanksScreen`, it can be used there because that function runs after the module has loaded.
 */
const OwnPlace = (props: NodeProps): Piece => (
  <Frame name="_own" look="row" tint={color.accent} {...props} width={790} height={84} is={guildRankPlace}>
    <Text name="_labOwnRank" size={font.head} bold x={-346} width={90} />
    <node name="_vacant" active={false} />
    <Head x={-266} scaleX={0.7} scaleY={0.7} />
    <GuildBanner x={-266} scaleX={0.6} scaleY={0.6} />
    <Text name="_labName" bold align="left" x={-212} y={14} width={250} />
    <Text name="_labServer" size={font.tiny} tint={color.soft} align="left" x={-212} y={-16} width={250} />
    <Text name="_labScore" tint={color.gold} align="right" x={374} width={300} />
  </Frame>
);

/**
 * The numbers go into node names and picture paths alike, so a further place needs its own `rank`
 * picture and a component that knows its nodes. In `Figure` the doubled number is joined as text:
 * place 2 gives `_imgBgRank2` and `_imgBgRank22`.
 */
const PLACES = [1, 2, 3];

/** The place of a player: a medal or a number; for `showPlace`. */
export const RankMark = (props: NodeProps): Piece => (
  <node {...props} width={70} height={70}>
    {PLACES.map((place) => (
      <Image name={`_rankImg${place}`} path={`public/rank/rank${place}`} width={54} height={54} active={false} />
    ))}
    <Text name="_labRank" size={font.head} bold width={70} />
  </node>
);

/**
 * The frame, `_rankNull` and `_rankInfo` all have this size and cover each other, one for a vacant
 * place and one for a taken one. The medal is outside both, so it stays whichever is shown.
 */
const PLACE = { width: 254, height: 172 };

/** A place of honour above a ranking: the look of a `PodiumPlace`. The children show its score. */
export const Podium = ({ rank, children, ...props }: NodeProps & { rank: number }): Piece => (
  <Frame look="row" {...props} {...PLACE}>
    <node name="_rankNull" {...PLACE}>
      <Image path="kit/iconPerson" tint={color.line} width={56} height={56} y={24} />
      <Text lan="4_activity8" size={font.small} tint={color.soft} y={-30} width={230} />
    </node>
    <node name="_rankInfo" {...PLACE}>
      <Head y={40} scaleX={0.72} scaleY={0.72} />
      <Text name="_nickName" size={font.small} bold y={-12} width={236} />
      <Text name="_serverName" lan="" size={font.tiny} tint={color.soft} y={-34} width={236} />
      {children}
    </node>
    <Image path={`public/rank/rank${rank}`} width={50} height={50} x={-96} y={54} />
  </Frame>
);

/** A place on a podium with the player's picture: the look of a `PodiumFigure`. The children show the score. */
export const Figure = ({ children, ...props }: NodeProps): Piece => (
  <Frame {...props} width={216} height={214}>
    <node name="_imgUserImage" width={110} height={110} y={36}>
      <Sprite />
    </node>
    <Text name="_labWaitRank" lan="4_activity8" tint={color.soft} width={200} />
    {PLACES.map((mark) => (
      <>
        <Image name={`_imgBgRank${mark}`} path={`public/rank/rank${mark}`} width={46} height={46} x={-80} y={78} />
        <node name={`_imgBgRank${mark}${mark}`} />
      </>
    ))}
    <TextButton name="_btnLook" width={200} height={190} opacity={0} />
    <node name="_nodeInfo">
      <Text name="_labLevel" size={font.tiny} align="right" x={98} y={88} width={80} />
      <Text name="_labNick" size={font.small} bold width={200} y={-34} />
      <Text name="_labServerId" lan="" size={font.tiny} tint={color.soft} width={200} y={-56} />
      {children}
    </node>
  </Frame>
);

/**
 * `space` is the distance from row to row: 80 plus a gap of 8. Five rows in full view need 4 * 88
 * + 80 = 432. The height is fixed for both kinds of row; the width is a default.
 */
export const RANK_ROW = { width: 780, height: 80, space: 88 } as const;

/**
 * `side` moves the score's right edge by its full amount but takes half of it from the score's
 * width; the rest comes from the room after the name. In a row of 780, `side` 100 puts the edge at
 * 390 - 20 - 100 = 270 with a width of 210, so the score begins at 60 instead of 110. The name in
 * `RankRow` ends at 34, so beyond 152 the two would meet.
 */
interface RankRowProps extends NodeProps {
  /** The room at the right that the children need. */
  side?: number;
}

/**
 * `x` is the middle of the head; the texts start 54 to its right. The fragment adds no node, so
 * head and labels are direct children of the row.
 */
const Who = ({ x, width }: { x: number; width: number }): Piece => (
  <>
    <Head x={x} scaleX={0.68} scaleY={0.68} />
    <Text name="_labName" bold align="left" x={x + 54} y={14} width={width} />
    <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} align="left" x={x + 54} y={-16} width={width} />
  </>
);

/** A player in a ranking; the look of a `RankRow`. */
export const RankRow = ({ width = RANK_ROW.width, side = 0, children, ...props }: RankRowProps): Piece => {
  // For a width of 780 this is -390: the mark stands at -346 and the head at -270. The name's
  // width doesn't shrink with the row, so without `side` it needs at least 704 to stay clear of
  // the score.
  const left = -width / 2;
  // Width and height follow the spread and hold against the caller's props; `look` precedes it and
  // can be replaced.
  return (
    <Frame look="row" {...props} width={width} height={RANK_ROW.height}>
      <RankMark x={left + 44} />
      <Who x={left + 120} width={250} />
      <Text name="_labScore" lan="" tint={color.gold} align="right" x={width / 2 - 20 - side} width={260 - side / 2} />
      {children}
    </Frame>
  );
};

/** The player's own place, head and score below or above a ranking; for `showSelf` and `showOwnRank`. */
export const OwnRank = ({ width = RANK_ROW.width, side = 0, children, ...props }: RankRowProps): Piece => {
  // The own rank gets 92 where `RankMark` has 70, so the head starts 12 further right than in
  // `RankRow`. The name is 10 narrower in return and ends at `left` + 426, against 424 there.
  const left = -width / 2;
  // With the same `width` and `side` as the rows, the score lines up with theirs.
  return (
    <Frame look="row" tint={color.accent} {...props} width={width} height={RANK_ROW.height}>
      <Text name="_labMyRank" lan="" size={font.body} bold x={left + 50} width={92} />
      <Who x={left + 132} width={240} />
      <Text
        name="_labMyScore"
        lan=""
        tint={color.gold}
        align="right"
        x={width / 2 - 20 - side}
        width={260 - side / 2}
      />
      {children}
    </Frame>
  );
};

/** How often somebody in a ranking is liked, with the button to do so; for `showLikes`. */
export const Likes = (props: NodeProps): Piece => (
  <node name="_zan_bg" {...props} width={110} height={48}>
    <Text name="_zanNum" size={font.small} tint={color.soft} align="right" x={-4} width={52} />
    <IconButton name="_btnZan" icon="iconLike" width={44} height={44} x={28} />
  </node>
);

/** Some places of a ranking and what they bring; the look of a `rankSingleRewardItem`. */
export const RankBand = ({ width = 700, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} width={width} height={104}>
    <RankMark x={-width / 2 + 76} />
    <ItemList name="_rewards" columns={5} lines={1} size={84} x={width / 2 - 258} />
  </Frame>
);

/** Beside the ranking of an activity: the player's own place, and the ways to its rewards and tasks. */
export const RankingSide = (props: NodeProps): Piece => (
  <Frame {...props} width={264} height={500}>
    <Head y={186} />
    <Text name="_labName" bold y={118} width={240} />
    <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} y={92} width={240} />
    <Text lan="rank_own" size={font.small} tint={color.soft} align="left" x={-112} y={48} width={110} />
    <Text name="_labMyRank" lan="" size={font.small} bold align="right" x={112} y={48} width={120} />
    <Text lan="rank_score" size={font.small} tint={color.soft} align="left" x={-112} y={16} width={110} />
    <Text name="_labMyScore" size={font.small} bold tint={color.gold} align="right" x={112} y={16} width={120} />
    <Text name="_labTimeText" lan="" size={font.tiny} tint={color.soft} y={-16} width={240} />
    <TextButton name="_btnTask" lan="rank_tasks" width={210} y={-70} is={Reminder} />
    <TextButton name="_btnDetail" lan="rank_rewards" width={210} y={-136} />
    <TextButton name="_btnRank" lan="rank_all" kind="main" width={210} y={-202} />
  </Frame>
);

/** The first three players of an activity; `showTopThree` names them, or says that a place is vacant. */
export const TopThree = (props: NodeProps): Piece => (
  <node {...props} width={250} height={166}>
    {[1, 2, 3].map((place) => (
      <node name={`_place${place}`} width={250} height={50} y={116 - place * 58}>
        <Image path={`public/rank/rank${place}`} width={42} height={42} x={-102} />
        <Text name="name" size={font.small} bold align="left" x={-74} y={11} width={190} active={false} />
        <Text name="power" size={font.tiny} tint={color.gold} align="left" x={-74} y={-12} width={190} active={false} />
        <Text
          name="level"
          lan="4_activity8"
          size={font.small}
          tint={color.soft}
          align="left"
          x={-74}
          width={190}
          active={false}
        />
      </node>
    ))}
  </node>
);
