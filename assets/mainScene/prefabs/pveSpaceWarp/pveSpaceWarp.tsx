/*
 * Lays out a screen with two tabs over a list of floors on the left, and a panel with the details
 * of one floor on the right. Floor serves as the list's cell, while Details is placed once. The
 * reward card is not part of the visible tree: it is built from WaveReward and handed to
 * pveSpaceWarp as its `reward` property. The panel only offers an empty `_rewards` node as a place
 * for such cards.
 */
import { Bar, color, Frame, font, HelpAndHome, Image, Line, List, Screen, Tab, Text, TextButton } from '@kit';
import { nodesOf, part, ToggleGroup } from '@/engine';
import { pveSpaceWarp } from '@/modes/pve/space_warp/pveSpaceWarp';
import { pveSpaceWarpItem } from '@/modes/pve/space_warp/pveSpaceWarpItem';
import { Reminder } from '@/player/Reminder';
import { WaveReward } from './pveSpaceWarpReward';

/**
 * Shared by the row, its `_select` frame and the list, whose step of 84 + 8 = 92 leaves a gap of 8
 * between rows.
 */
const ROW = { width: 560, height: 84 } as const;
/**
 * Positions in a row count from its centre, so the left edge is at -280 and `-left - 56` puts the
 * state icons at 224, 56 short of the right edge.
 */
const left = -ROW.width / 2;
const PANEL = 560;
/** Ends under the middle of the last reward. */
const WAY = 460;

/**
 * The three state icons share one spot and all start hidden, so showing two at once would draw
 * them over each other. `_labWave` and `_labNote` share a centre in the same way, with the note
 * hidden at first.
 */
const Floor = (
  <Frame name="pveSpaceWarpItem" look="row" {...ROW} is={pveSpaceWarpItem}>
    <Frame name="_select" look="select" tint={color.accent} {...ROW} active={false} />
    <Text name="_labFloor" lan="" bold align="left" x={left + 28} width={150} />
    <Text name="_labWave" lan="" size={font.small} x={30} width={200} />
    <Text name="_labNote" lan="" size={font.small} tint={color.soft} x={30} width={260} active={false} />
    <Image
      name="_complete"
      path="kit/iconCheck"
      tint={color.good}
      width={36}
      height={36}
      x={-left - 56}
      active={false}
    />
    <Image
      name="_battle"
      path="kit/iconNext"
      tint={color.accent}
      width={36}
      height={36}
      x={-left - 56}
      active={false}
    />
    <Image name="_lock" path="kit/iconLock" width={30} height={30} x={-left - 56} active={false} />
  </Frame>
);

/**
 * The bar is anchored at its left end, so it runs from -256 to -256 + 460 = 204. `_rewards` has no
 * size and the same x, which makes a card's x inside it equal to its distance along the bar. A 96
 * wide card at the far end reaches 204 + 48 = 252, still inside the panel's half width of 280.
 */
const Details = (
  <Frame width={PANEL} height={480} x={330} y={-6}>
    <Text name="_labFloor" lan="" size={font.title} bold align="left" x={-256} y={204} width={230} />
    <Text name="_labOpen" lan="" size={font.small} tint={color.soft} align="right" x={256} y={204} width={260} />
    <Line width={PANEL - 40} y={172} />
    <Text name="_labWave" lan="" size={font.small} align="left" x={-256} y={142} width={260} />
    <Image path="kit/iconPower" tint={color.gold} width={22} height={22} x={140} y={142} />
    <Text name="_combat" bold tint={color.gold} align="left" x={158} y={142} width={100} />
    <Bar name="_barWave" width={WAY} height={12} anchorX={0} x={-256} y={112} />
    <node name="_rewards" width={0} height={0} x={-256} y={36} />
    <TextButton name="_btnReward" lan="fort_allRewards" size={font.small} width={160} height={46} x={-174} y={-62} />
    <TextButton name="_btnRank" lan="rank_title" size={font.small} width={160} height={46} y={-62} />
    <TextButton name="_btnRankReward" lan="rank_rewards" size={font.small} width={160} height={46} x={174} y={-62} />
    <TextButton name="_btnShop" lan="fort_shop" size={font.small} width={160} height={46} x={-174} y={-120} />
    <TextButton name="_btnPass" lan="fort_pass" size={font.small} width={160} height={46} y={-120} is={Reminder} />
    <TextButton name="_btnFriendHelp" lan="spaceTime_help" size={font.small} width={160} height={46} x={174} y={-120} />
    <TextButton name="_btnSweep" lan="spaceTime_sweep" width={200} x={-130} y={-194} is={Reminder} />
    <TextButton name="_btnChallenge" label="_labChallenge" lan="" kind="main" width={240} x={110} y={-194} />
  </Frame>
);

/**
 * `nodesOf` returns a list, of which the single card is the first entry. The first tab's left
 * edge, -300 - 190 - 90 = -580, lines up with that of the floor list, so both have to move
 * together.
 */
export default (
  <Screen
    title="13_pveSpaceWarp1"
    background="public/img/bg/deck"
    bar={<HelpAndHome />}
    is={part(pveSpaceWarp, { reward: nodesOf(<WaveReward />)[0] })}
  >
    <Text name="_lblTitle" lan="" size={font.head} bold align="left" x={50} y={262} width={400} />
    <node name="tabs" width={400} height={54} x={-300} y={260}>
      <ToggleGroup />
      <Tab name="_btnAll" lan="13_pveSpaceWarp15" width={180} x={-190} is={Reminder} />
      <Tab name="_btnSingle" lan="13_pveSpaceWarp14" width={180} x={0} is={Reminder} />
    </node>
    <List name="_floors" width={ROW.width} height={540} space={ROW.height + 8} x={-300} y={-44} cell={Floor} />
    {Details}
  </Screen>
);
