/*
 * Dialog for choosing how many times to trade: what is given on the left, what is got on the
 * right, and below them a slider with step buttons. `Amount` builds both sides from one shape, and
 * its suffix keeps their node names apart: `_icon` and `_icon2`, `_count` and `_count2`.
 * `warOrderBuyPrefab` fills in the values and handles the controls.
 */
import { Bar, color, Dialog, Frame, font, IconButton, Image, ItemNum, Rich, Text, TextButton } from '@kit';
import { warOrderBuyPrefab } from '@/economy/battle_pass/warOrderBuyPrefab';
import { type Piece, ProgressBar, picture, ref, Slider, Sprite } from '@/engine';

/**
 * Shared by the bar and the slider, so the knob's travel stays matched to the drawn track.
 */
const TRACK = { width: 340, height: 14 };
/**
 * Spread before `width` and `x` on the buttons, so the wider ones can replace 48 with 64; a spread
 * placed last would undo that.
 */
const step = { width: 48, height: 48, y: -84 };

/** What is given or got; its nodes end in `n`. */
const Amount = ({ n = '', x }: { n?: string; x: number }): Piece => (
  <Frame look="row" width={200} height={150} x={x} y={62}>
    <node name={`_icon${n}`} width={76} height={76} y={26}>
      <Sprite />
    </node>
    <Text name={`_iconName${n}`} lan="" size={font.small} y={-30} width={180} />
    <Text name={`_count${n}`} bold y={-54} width={180} />
  </Frame>
);

/**
 * `now` is anchored at its left edge and placed at -259, half of 518, so its fill grows rightwards
 * from the start of the bar. `_btnMax` and `_btnMax1` share the place at x 284, so only one of
 * them should be visible at a time.
 */
export default (
  <Dialog title="trade_count" width={680} height={480} closable={false} is={warOrderBuyPrefab}>
    <ItemNum name="_itemNumGold" x={240} y={200} />
    <Amount x={-140} />
    <Image path="kit/iconNext" tint={color.accent} width={40} height={40} y={62} />
    <Amount n="2" x={140} />
    <Text name="_tradeCount" lan="" size={font.small} tint={color.soft} y={-32} width={400} />
    <node name="_progressLayer" width={518} height={60} y={-46}>
      <Rich name="_num" size={font.small} y={17} width={200} />
      <Text name="_nowLev" size={font.small} align="right" x={-270} />
      <Text name="_nextLev" size={font.small} tint={color.gold} align="left" x={270} />
      <Bar name="_addProgress" tint={color.gold} width={518} height={10} />
      <node name="_nowProgress" width={518} height={10}>
        <node name="now" width={518} height={10} anchorX={0} x={-259}>
          <Sprite spriteFrame={picture('kit/barFill')} type="sliced" border={4} color={color.accent} />
        </node>
        <ProgressBar barSprite={ref('now', Sprite)} />
      </node>
    </node>
    <Bar name="_progressBar1" {...TRACK} y={-84} />
    <node name="_slider1" width={TRACK.width} height={40} y={-84}>
      <Slider handle={ref('knob1')} />
      <Image name="knob1" path="kit/knob" width={32} height={32} />
    </node>
    <IconButton name="_btnSub1" icon="iconMinus" {...step} x={-216} />
    <IconButton name="_btnAdd1" icon="iconPlus" {...step} x={216} />
    <TextButton name="_btnMin" text="-10" {...step} size={font.small} width={64} x={-284} />
    <TextButton name="_btnMax" text="+10" {...step} size={font.small} width={64} x={284} />
    <TextButton name="_btnMax1" lan="countPicker_max" {...step} size={font.small} width={64} x={284} />
    <TextButton name="_cancel" lan="3_common1" width={200} x={-120} y={-176} />
    <TextButton name="_buy" label="_buyLb" lan="trade_buy" kind="main" width={200} x={120} y={-176} />
  </Dialog>
);
