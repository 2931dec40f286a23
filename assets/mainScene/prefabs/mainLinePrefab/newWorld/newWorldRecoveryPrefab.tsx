/*
 * Lays out a screen with a four-column list of items on the left and a panel on the right that
 * shows a level, its progress and two columns of bonuses. The tab node is handed to
 * newWorldRecoveryPrefab as a part, and _btns is an empty holder of the same width as a tab. Most
 * texts are left blank here and have names by which they can be filled.
 */
import {
  Bar,
  BarFill,
  color,
  Frame,
  font,
  HomeButton,
  Image,
  ItemIcon,
  Line,
  List,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { type NodeProps, nodesOf, type Piece, part } from '@/engine';
import { newWorldRecoveryItem } from '@/mainline/newWorld/newWorldRecoveryItem';
import { newWorldRecoveryPrefab } from '@/mainline/newWorld/newWorldRecoveryPrefab';
import tab from './newWorldRecoveryTitlePrefab';

/**
 * Side of the selection frame. The cell itself is 8 smaller, so at 108 the frame stands out 4 on
 * every side of a 100 wide cell, and the list spacing of 112 leaves 12 between cells.
 */
const CELL = 108;
/**
 * The frame behind the list borrows this height so that both halves line up. It ends at -182 + 260
 * = 78 and this panel starts at 356 - 270 = 86.
 */
const PANEL = { width: 540, height: 560 };

/**
 * Both overlays start inactive, so a new cell shows just its icon. _select comes after _imgKept
 * and so is drawn over it when both are on.
 */
const cell = (
  <node name="newWorldRecoveryItem" width={CELL - 8} height={CELL - 8} is={newWorldRecoveryItem}>
    <ItemIcon size={CELL - 8} />
    <Image name="_imgKept" path="kit/white" tint={{ ...color.deep, a: 165 }} width={92} height={92} active={false}>
      <Image path="kit/iconLock" width={36} height={36} />
    </Image>
    <Frame name="_select" look="select" tint={color.accent} width={CELL} height={CELL} active={false}>
      <Text name="_labChosen" size={font.small} bold tint={color.accent} outline={color.deep} y={34} />
    </Frame>
  </node>
);

/** What a level gives, and beside it what the next one adds. */
const Bonus = (props: NodeProps): Piece => (
  <node {...props}>
    <Text name="addLb" lan="" size={font.small} align="left" x={-160} y={16} width={130} />
    <Text name="addLb1" lan="" size={font.small} align="left" x={-160} y={-16} width={130} />
    <Text name="addLb2" size={font.small} bold tint={color.good} align="left" x={-24} y={16} width={96} />
    <Text name="addLb3" size={font.small} bold tint={color.good} align="left" x={-24} y={-16} width={96} />
  </node>
);

/**
 * Both bars have the same size and place, and _bar comes later, so it covers _bar1 except where
 * _bar1 runs further. _levelNum ends at -2 and _levelNum2 starts at 2, so the two read as one text
 * around the middle, whatever their lengths.
 */
const Progress = (): Piece => (
  <>
    <Text name="_level" lan="" size={font.head} bold y={52} width={460} />
    <Bar name="_bar1" width={460} height={14} y={14} tint={color.good} />
    <BarFill name="_bar" width={460} height={14} y={14} />
    <node name="_levelNode" y={-14}>
      <Text name="_levelNum" size={font.small} bold align="right" x={-2} width={110} />
      <Text name="_levelNum2" size={font.small} align="left" x={2} width={90} />
      <Text name="_levelNum1" size={font.small} bold tint={color.good} align="right" x={228} width={110} />
    </node>
  </>
);

/**
 * The Bonus blocks are offset to fit side by side: the first runs from -90 - 160 = -250 to -90 -
 * 24 + 96 = -18, the second from 10 to 242, inside the panel's half width of 270. _labEmpty shares
 * the centre of the list.
 */
export default (
  <Screen title="recovery_title" bar={<HomeButton />} is={part(newWorldRecoveryPrefab, { tab: nodesOf(tab)[0] })}>
    <node name="_btns" width={170} x={-540} y={250} />
    <Frame width={520} height={PANEL.height} x={-182} y={-30} />
    <List
      name="_scrollview"
      width={CELL * 4 + 52}
      height={540}
      x={-182}
      y={-30}
      space={CELL + 4}
      columns={4}
      cell={cell}
    />
    <Text name="_labEmpty" lan="recovery_empty" size={font.body} tint={color.soft} x={-182} y={-30} />
    <Frame {...PANEL} x={356} y={-30}>
      <Text lan="recovery_gains" size={font.small} tint={color.soft} y={250} />
      <ItemIcon size={110} y={176} />
      <Line width={480} y={94} />
      <Progress />
      <Line width={480} y={-44} />
      <Text name="_lab1" lan="recovery_units" size={font.body} bold tint={color.gold} x={-141.5} y={-72} />
      <Text name="_lab2" lan="recovery_ship" size={font.body} bold tint={color.gold} x={117.5} y={-72} />
      <Text name="_nextLevLb" lan="recovery_next" size={font.tiny} tint={color.soft} x={-141.5} y={-98} />
      <Text name="_nextLevLb1" lan="recovery_next" size={font.tiny} tint={color.soft} x={117.5} y={-98} />
      <Bonus name="_addLayer1" x={-90} y={-142} />
      <Bonus name="_addLayer2" x={170} y={-142} />
      <TextButton name="_btnRecovery" lan="recovery_13" kind="main" width={240} y={-236} />
    </Frame>
  </Screen>
);
