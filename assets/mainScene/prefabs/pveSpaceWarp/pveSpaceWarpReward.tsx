/*
 * Lays out the dialog that lists the rewards of all floors, and exports the reward card that the
 * space warp screen also uses. Two tabs stand on top, then a highlighted row with three rewards
 * over a progress bar, then a scrolling list of floors. Each floor row holds a horizontal list of
 * its own, filled with WaveReward cards. A change to the card or to REWARD therefore shows in both
 * places.
 */
import { Bar, color, Dialog, Frame, font, Image, ItemIcon, List, Tab, Text } from '@kit';
import { type NodeProps, type Piece, ToggleGroup } from '@/engine';
import {
  pveSpaceWarpReward,
  pveSpaceWarpRewardItem,
  pveSpaceWarpRewardNode,
} from '@/modes/pve/space_warp/pveSpaceWarpReward';
import wave from '../pveFortressAssault/pveItemIconPrefab';

/**
 * Sets the card's size and, with 10 added, the step of the horizontal list: 106 per card, so about
 * four and a half cards fit into its width of 480.
 */
export const REWARD = { width: 96, height: 116 } as const;

/**
 * `props` is spread before the size and `is`, so a caller can change the name or position but not
 * the size or component. `_received` covers the icon with a half transparent plate and a check
 * mark, and starts hidden.
 */
export const WaveReward = (props: NodeProps): Piece => (
  <node name="pveSpaceWarpRewardItem" {...props} {...REWARD} is={pveSpaceWarpRewardItem}>
    <ItemIcon name="_rewardItem" size={80} y={12} />
    <node name="_received" width={80} height={80} y={12} active={false}>
      <Frame look="plate" border={8} tint={{ ...color.deep, a: 170 }} width={80} height={80} />
      <Image path="kit/iconCheck" tint={color.good} width={40} height={40} />
    </node>
    <Text name="_labWave" lan="" size={font.tiny} tint={color.soft} y={-44} width={94} />
  </node>
);

/**
 * The height of 126 leaves 5 above and below a card of 116.
 */
const ROW = { width: 700, height: 126 } as const;
const left = -ROW.width / 2;

/**
 * The label ends at -322 + 150 = -172 and the list begins at 90 - 240 = -150, so the two do not
 * touch.
 */
const Floor = (
  <Frame name="pveSpaceWarpRewardNode" look="row" {...ROW} is={pveSpaceWarpRewardNode}>
    <Text name="_labFloor" lan="" bold align="left" x={left + 28} width={150} />
    <List
      name="_rewards"
      horizontal
      width={480}
      height={REWARD.height}
      space={REWARD.width + 10}
      x={90}
      cell={<WaveReward />}
    />
  </Frame>
);

/** Three rewards over their bar, each where the bar passes it. */
const WAY = 420;

/**
 * The bar spans -150 to 270. Each cell takes 420 / 3 = 140, and moving the list right by half a
 * cell puts the cell middles at -10, 130 and 270, which are one third, two thirds and the end of
 * the bar.
 */
const Present = (
  <Frame look="row" tint={color.accent} width={ROW.width} height={134} y={94}>
    <Text name="_labFloor" lan="" bold align="left" x={left + 28} y={12} width={150} />
    <Text name="_labWave" lan="" size={font.small} tint={color.soft} align="left" x={left + 28} y={-18} width={150} />
    <Bar name="_barWaves" width={WAY} height={8} x={60} y={-58} />
    <List name="_waves" horizontal width={WAY} height={110} space={WAY / 3} x={60 + WAY / 6} y={10} cell={wave} />
  </Frame>
);

/**
 * The tabs keep the wording and order of the space warp screen, although `_btn2` comes before
 * `_btn1` here.
 */
export default (
  <Dialog title="fort_allRewards" width={780} height={600} is={pveSpaceWarpReward}>
    <node name="tabs" width={400} height={54} y={196}>
      <ToggleGroup />
      <Tab name="_btn2" lan="13_pveSpaceWarp15" width={170} x={-92} />
      <Tab name="_btn1" lan="13_pveSpaceWarp14" width={170} x={92} />
    </node>
    {Present}
    <List name="_floors" width={ROW.width} height={300} space={ROW.height + 8} y={-130} cell={Floor} />
  </Dialog>
);
