/*
 * Builds the large unit card as a stack of layers, back to front: glow, back, portrait, frame,
 * opening animation, details and reminder. Sibling order is drawing order, so moving a layer
 * changes what covers what.
 */
import { color, Frame, font, Stars } from '@kit';
import { part, Skeleton, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { cardItem } from '@/units/cells/cardItem';

const CARD = { width: 220, height: 300 };

/**
 * The portrait is 206 by 284 inside a card of 220 by 300, which leaves a rim of 7 at the sides and
 * 8 above and below for the frame. The rank plate, centred at 162, sits on the top edge at 150.
 */
export default (
  <node name="cardItem" {...CARD} is={cardItem}>
    <Frame name="_rankBg" look="plate" border={8} tint={color.deep} width={60} height={font.head} y={162} />
    <node name="_glow" active={false}>
      <Skeleton />
    </node>
    <node name="_back" {...CARD}>
      <Sprite />
    </node>
    <node name="_hero" width={206} height={284}>
      <Sprite />
    </node>
    <node name="_frame" {...CARD}>
      <Sprite />
    </node>
    <node name="_card">
      <Skeleton path="$bundleRes/public/spine/cardOpen" />
    </node>
    <node name="_info" {...CARD}>
      <node name="_color" width={200} height={64} y={-112}>
        <Sprite />
      </node>
      <node name="_race" width={40} height={40} x={-82} y={122}>
        <Sprite />
      </node>
      <node name="_grade" width={64} height={40} x={68} y={122}>
        <Sprite />
      </node>
      <Stars size={22} y={-118} />
    </node>
    <node name="_red" {...CARD}>
      {part(Reminder)}
    </node>
  </node>
);
