/*
 * Builds the screens of an arena: a frame with three tabs, the page where matches are found, and
 * dialogs for tickets, areas and a new dan level. The components come in as `is`, so the same
 * layout can serve more than one arena. `ArenaPages` holds just empty roots for its pages. The
 * parts of the match page that need no props are constants, which `ArenaMatchPage` puts in place.
 * Nodes for different states often share a position, such as `_btnMatch` and `_btnMatchStop`, so
 * the component has to show one and hide the other.
 */
import { type Parts, type Piece, part, Skeleton, Sprite, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { HelpAndHome, IconButton, Tab, TextButton } from './buttons';
import { Dialog, Frame, Image, Layer, Screen } from './frames';
import { Steps } from './input';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';
import { Bar } from './widgets';

/**
 * The node name and the text key of each tab, from top to bottom. y = 60 - 60 * i gives 60, 0 and
 * -60, which leaves 10 between tabs that are 50 high. A fourth would reach down to -145, below the
 * node's lower edge at -110. `_btnMatch` is also the name of a button in `ArenaMatchPage`, so only
 * the parent tells the two apart.
 */
const PAGES = [
  ['_btnMatch', 'arena_match'],
  ['_btnRankLocal', 'arena_local'],
  ['_btnRank', 'arena_area'],
] as const;

const bar: Piece = (
  <>
    <HelpAndHome />
  </>
);

/** An arena with its pages; the look of an `ArenaScreen`. */
export const ArenaPages = ({ is, title }: { is: Parts; title: string }): Piece => (
  <Screen title={title} bar={bar} is={is}>
    <node name="_rootMatch" width={1280} height={640} y={-36} />
    <node name="_rootRankLocal" width={1000} height={640} x={90} y={-36} />
    <node name="_rootRank" width={1000} height={640} x={90} y={-36} />
    <node name="_btnAreas" width={180} height={220} x={-540} y={200}>
      <ToggleGroup />
      {PAGES.map(([name, lan], i) => (
        <Tab name={name} lan={lan} size={font.small} width={170} height={50} y={60 - 60 * i} />
      ))}
    </node>
  </Screen>
);

/** Both parts of the way through a dan level, for `showProgress`. */
const DanProgress = ({ width, y = 0 }: { width: number; y?: number }): Piece => (
  <node y={y}>
    <Bar name="_progressBar" width={width} height={16} />
    <Bar name="_progressBar1" tint={color.gold} width={width} height={6} y={-14} />
    <Text name="_labProgress" size={font.tiny} bold outline={color.deep} />
  </node>
);

/**
 * Three pictures for one slot, lying on top of each other: empty, won and lost. None starts
 * hidden, so the component has to switch them, and the slot number in the names, as in
 * `_imgUpWin_2`, lets it reach each one. The empty one is drawn first and is larger, 42 against
 * 30, so it can stay visible around a mark. `slot - 1` centres the row for slots 0 to 2, at x -54,
 * 0 and 54.
 */
const Mark = ({ slot }: { slot: number }): Piece => (
  <node x={(slot - 1) * 54} y={-14}>
    <Image name={`_imgUp0_${slot}`} path="kit/slot" tint={color.line} width={42} height={42} />
    <Image name={`_imgUpWin_${slot}`} path="kit/iconCheck" tint={color.good} width={30} height={30} />
    <Image name={`_imgUpLose_${slot}`} path="kit/iconClose" tint={color.bad} width={30} height={30} />
  </node>
);

/**
 * `_nodeBar` and `_nodeUp` cover nearly the same area, at y -4 and -6, so there is room for either
 * the bars or the three marks, not both. In the lower lines a label is aligned right and its
 * number left, with 10 between them, so both can grow outwards without touching. The panel ends at
 * 110 - 165 = -55, above the line with the tickets at y -96.
 */
const Dan: Piece = (
  <Frame width={330} height={330} x={400} y={110}>
    <node name="_imgLevel" width={110} height={110} x={-86} y={84}>
      <Sprite />
    </node>
    <Text name="_labLevelName" lan="" size={font.head} bold tint={color.gold} x={66} y={104} width={180} />
    <Text name="_labScore" size={font.head} bold x={66} y={68} />
    <node name="_nodeBar" y={-4}>
      <DanProgress width={290} />
    </node>
    <node name="_nodeUp" y={-6}>
      <Text name="_labUp" lan="" size={font.small} y={24} width={300} />
      {[0, 1, 2].map((slot) => (
        <Mark slot={slot} />
      ))}
    </node>
    <Text name="_labToNextTips" lan="" size={font.tiny} tint={color.soft} y={-50} width={310} />
    <Text name="_labSafeExp" lan="" size={font.tiny} tint={color.gold} y={-70} width={310} />
    <Text lan="arena_winRate" size={font.small} tint={color.soft} align="right" x={-86} y={-102} />
    <Text name="_labWinRate" size={font.small} bold align="left" x={-76} y={-102} />
    <Text lan="arena_streak" size={font.small} tint={color.soft} align="right" x={84} y={-102} />
    <Text name="_labWinCount" size={font.small} bold align="left" x={94} y={-102} />
    <Text name="_labRank" lan="" size={font.small} y={-134} width={300} />
  </Frame>
);

/**
 * Two columns of two lines: the left one, 280 wide at x -130, ends at 10, and the right one, 240
 * wide at x 140, starts at 20. The band has the same x as the node of the heroes, which keeps it
 * centred above them. Its right edge at 220 leaves 15 to the `Dan` panel, which starts at 235.
 */
const Week: Piece = (
  <Frame look="row" width={560} height={76} x={-60} y={268}>
    <Text name="_matchTime" lan="" size={font.small} bold x={-130} y={14} width={280} />
    <Text name="_matchAreaName" lan="" size={font.small} tint={color.gold} x={-130} y={-14} width={280} />
    <Text name="_matchNext" lan="" size={font.small} tint={color.soft} x={140} y={14} width={240} />
    <Text name="_matchNextTime" lan="" size={font.small} tint={color.gold} x={140} y={-14} width={240} />
  </Frame>
);

/**
 * The node name and the text key of each button at the left, from top to bottom. y = -60 - 58 * i
 * gives -60, -118, -176 and -234, with 10 between buttons that are 48 high. `ArenaMatchPage`
 * compares the name with `_btnReward` to add a `Reminder` to that button alone. `as const` keeps
 * the names as literal types, so the compiler rejects that comparison if the name is changed only
 * here.
 */
const LINKS = [
  ['_btnEmbattle', 'arena_lineUp'],
  ['_btnMathData', 'record_title'],
  ['_btnReward', 'arena_rewards'],
  ['_btnShop', 'arena_shop'],
] as const;

/** Where matches are found; the look of an `ArenaMatch`. */
export const ArenaMatchPage = ({ is, children }: { is: Parts; children?: Piece }): Piece => (
  <node width={1280} height={640} is={is}>
    {Week}
    <node x={-60} y={-150}>
      {['_hero0', '_hero'].map((name) => (
        <node name={name}>
          <Skeleton />
        </node>
      ))}
    </node>
    {Dan}
    {LINKS.map(([name, lan], i) => (
      <TextButton name={name} lan={lan} size={font.small} width={150} height={48} x={-535} y={-60 - 58 * i}>
        {name === '_btnReward' && part(Reminder)}
      </TextButton>
    ))}
    <node name="_nodeBuy" x={400} y={-96}>
      <Text name="_matchTimes" lan="" size={font.small} x={-30} width={260} />
      <IconButton name="_btnBuyMatch" icon="iconPlus" width={40} height={40} x={136} />
    </node>
    <TextButton name="_btnMatch" label="_labBtnMath" lan="" kind="main" width={260} height={70} x={400} y={-160}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnMatchStop" lan="arena_stopped" width={260} height={70} x={400} y={-160} />
    {children}
  </node>
);

/** Sells tickets, by steps or with a slider; the look of an `ArenaBuy`. */
export const ArenaBuyDialog = ({ is, slides = false }: { is: Parts; slides?: boolean }): Piece => (
  <Dialog title="arena_tickets" width={680} height={420} is={is}>
    <Text name="_labEnableBuyCount" lan="" size={font.small} tint={color.soft} y={110} width={600} />
    <Text name="_labTitle" lan="" bold y={66} width={600} />
    <Steps slides={slides} />
    <node name="_icon" width={40} height={40} x={-66} y={-66}>
      <Sprite />
    </node>
    <Text name="_num" bold align="right" x={6} y={-66} />
    <Text name="_labMax" bold align="left" x={8} y={-66} />
    <TextButton name="_cancel" lan="3_common1" x={-110} y={-140} />
    <TextButton name="_btnBet" lan="3_common2" kind="main" x={110} y={-140} />
  </Dialog>
);

/** The areas of a season to choose from; the look of an `ArenaAreas`. */
export const ArenaAreasDialog = ({ is, row, item }: { is: Parts; row: Parts; item: string }): Piece => (
  <Dialog title="5_pvpTop39" width={520} height={520} is={is}>
    <List
      name="_scrollview"
      width={420}
      height={370}
      y={-30}
      space={74}
      cell={
        <node name={item} width={420} height={66} is={row}>
          <TextButton name="_areaBg" label="_labAreaName" lan="" width={410} height={64} />
          <Image name="_imgCurArea" path="kit/iconCheck" tint={color.good} width={30} height={30} x={170} />
        </node>
      }
    />
  </Dialog>
);

/** The new dan level; the look of an `ArenaUpgrade`. */
export const ArenaUpgradeDialog = ({ is }: { is: Parts }): Piece => (
  <Dialog title="arena_risen" width={560} height={400} is={is}>
    <node name="_imgLevel1" width={150} height={150} y={30}>
      <Sprite />
    </node>
    <Text name="_labLevelName1" lan="" size={font.head} bold tint={color.gold} y={-70} />
    <DanProgress width={360} y={-116} />
    <Layer name="_scrollview" />
  </Dialog>
);
