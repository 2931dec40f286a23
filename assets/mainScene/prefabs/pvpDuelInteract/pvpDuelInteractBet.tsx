/*
 * Builds the dialog for backing a player with coins: head and name at the top left, three
 * captioned amounts (owned, stake and return), the steps and two buttons. The amounts share one
 * layout of caption, icon and figure, and `pvpDuelInteractBet` runs the whole dialog.
 */
import { color, Dialog, font, Head, Steps, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { pvpDuelInteractBet } from '@/modes/duel/pvpDuelInteractBet';

/** An amount of coins. */
const Coins = ({
  icon,
  label,
  lan,
  x,
  y,
}: {
  /**
   * Name of the icon node; it differs for each amount, so that each sprite can be set on its own.
   */
  icon: string;
  label: string;
  /**
   * Text key of the fixed caption to the left of the icon.
   */
  lan: string;
  x: number;
  y: number;
}): Piece => (
  <node x={x} y={y}>
    <Text lan={lan} size={font.small} tint={color.soft} align="right" x={-26} width={150} />
    <node name={icon} width={36} height={36}>
      <Sprite />
    </node>
    <Text name={label} bold tint={color.gold} align="left" x={26} width={100} />
  </node>
);

/**
 * The stake's figure is named `_num`, as in the buying dialog, which also pairs it with `Steps`.
 */
export default (
  <Dialog title="live_support" width={700} height={470} is={pvpDuelInteractBet}>
    <Head x={-250} y={100} />
    <Text name="_labName" bold align="left" x={-180} y={120} width={220} />
    <Coins icon="_icon" label="_labCount" lan="duel_owned" x={190} y={120} />
    <Coins icon="_icon1" label="_num" lan="duel_stake" x={-60} y={40} />
    <Coins icon="_icon2" label="_labGetCount" lan="duel_return" x={190} y={40} />
    <Steps y={-40} />
    <TextButton name="_cancel" lan="3_common1" x={-110} y={-150} />
    <TextButton name="_btnBet" lan="live_support" kind="main" x={110} y={-150} />
  </Dialog>
);
