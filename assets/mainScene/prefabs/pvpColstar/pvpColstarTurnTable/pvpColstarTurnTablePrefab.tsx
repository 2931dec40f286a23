/*
 * Lays out the prize wheel dialog. On the left, eight prize cells form a square ring run by
 * wheelRing; on the right, recent winners roll through a masked field above the buttons for one
 * and ten draws. The dialog, the ring and the winners each have their own component.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, ItemNum, Text, TextButton } from '@kit';
import { Mask, type Piece, Sprite } from '@/engine';
import { pvpColstarTurnTablePrefab } from '@/modes/pvp_cross/star_map/pvpColstarTurnTablePrefab';
import { pvpColstarWinners } from '@/modes/pvp_cross/star_map/pvpColstarWinners';
import { wheelRing } from '@/ui/widgets/wheelRing';

/**
 * Cells are 104 wide, so this leaves 11 between neighbours.
 */
const STEP = 115;
/** Clockwise from the top. */
const RING = [
  [0, 1],
  [1, 1],
  [1, 0],
  [1, -1],
  [0, -1],
  [-1, -1],
  [-1, 0],
  [-1, 1],
] as const;
/** One comes in while another leaves. */
const LINES = 8;

/**
 * Indexes follow RING, so counting up goes round the wheel: cell2 at [1, 0] stands at x 115, y 0,
 * to the right. The flash is last, to draw over the prize, and hidden until needed.
 */
const cell = ([x, y]: readonly [number, number], i: number): Piece => (
  <node name={`cell${i}`} width={104} height={104} x={STEP * x} y={STEP * y}>
    <Frame look="row" width={104} height={104} />
    <ItemIcon name={`_prize${i}`} size={92} />
    <Frame name="flash" look="select" width={114} height={114} active={false} />
  </node>
);

/**
 * No y is given, so all lines start at the same height until they are placed. The number is right
 * aligned and ends at x 202.
 */
const line = (i: number): Piece => (
  <node name={`line${i}`} width={410} height={30}>
    <Text name="name" size={font.small} tint={color.soft} align="left" x={-202} width={112} />
    <Text name="item" lan="" size={font.small} align="left" x={-84} width={214} />
    <Text name="itemNum" size={font.small} align="right" x={202} width={68} />
  </node>
);

/**
 * The draw count is built into the names, giving _btnDraw10, _labDraw10, _icon10 and _price10, so
 * renaming one breaks the pattern. Icon and price are children of the button and sit just above
 * it, so they move and hide with it.
 */
const DrawButton = ({ draws, y }: { draws: 1 | 10; y: number }): Piece => (
  <TextButton
    name={`_btnDraw${draws}`}
    label={`_labDraw${draws}`}
    lan=""
    kind={draws === 10 ? 'main' : 'plain'}
    width={190}
    height={58}
    x={draws === 1 ? -104 : 104}
    y={y}
  >
    <node name={`_icon${draws}`} width={34} height={34} x={-24} y={46}>
      <Sprite />
    </node>
    <Text name={`_price${draws}`} bold align="left" x={0} y={46} />
  </TextButton>
);

export default (
  <Dialog
    title="colstar_turntable"
    width={940}
    height={620}
    box="_main"
    close="_close"
    stays
    is={pvpColstarTurnTablePrefab}
  >
    <ItemNum x={-350} y={258} />
    <node x={-220} y={-20}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={440} height={440} />
      <node name="_ring" is={wheelRing}>
        {RING.map(cell)}
      </node>
    </node>
    <node x={220}>
      <Text lan="colstar_winners" bold tint={color.gold} y={206} width={300} />
      <Frame look="field" width={430} height={268} y={50} is={pvpColstarWinners}>
        <node name="view" width={420} height={256}>
          <Mask />
          <node name="_rows" y={15}>
            {Array.from({ length: LINES }, (_, i) => line(i))}
          </node>
        </node>
      </Frame>
      <DrawButton draws={1} y={-214} />
      <DrawButton draws={10} y={-214} />
    </node>
  </Dialog>
);
