/*
 * Draws the decipher page: a wheel of two reward rings at the left and the controls at the right.
 * Ring positions come from `placeOf` and the radii in `rings`, so the layout follows that module
 * instead of its own numbers. Each ring's rewards are children of `_outer` or `_inner`, so turning
 * one of those nodes carries its rewards along. `_outerLight` sits beside `_outer` and does not
 * turn with it.
 */
import { ActivityPage, CheckBox, color, Frame, font, Image, Text, TextButton, TickedItem } from '@kit';
import { decipherActivityPrefab } from '@/activities/decipher/decipherActivityPrefab';
import { INNER, OUTER, placeOf, type Ring } from '@/activities/decipher/rings';
import { Button, part, picture, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Scales the whole wheel, so sizes inside it are unscaled: the 560 disc takes up 504 on the page.
 */
const SCALE = 0.9;

/** The rewards of a ring face its middle. */
const rewards = (ring: Ring, count: number, size: number) =>
  Array.from({ length: count }, (_, i) => {
    // Degrees, used as they are for the item's own rotation and converted below for the sine and
    // cosine.
    const angle = placeOf(ring, i);
    const turn = (angle * Math.PI) / 180;
    // Angle 0 is the top of the ring, and positive angles go counter-clockwise, hence the minus on
    // x: 90 degrees gives (-radius, 0), the left side. The item's name is its index, from `0` to
    // `9` on the outer ring and `0` to `6` on the inner one.
    return (
      <TickedItem
        name={`${i}`}
        size={size}
        x={-ring.radius * Math.sin(turn)}
        y={ring.radius * Math.cos(turn)}
        angle={angle}
      />
    );
  });

/**
 * Copies the accent colour with its own alpha, so the shared colour object stays unchanged.
 */
const disc = (size: number, a: number) => (
  <Image path="kit/ring" tint={{ ...color.accent, a }} width={size} height={size} />
);

/**
 * `_connector` is anchored at its bottom, so a change of height moves its upper end while its foot
 * stays at y 30. That foot lies within the 38 half-size of the axle button, which comes later and
 * covers it.
 */
export default (
  <ActivityPage title="decipher_title" text="decipher_text" time="_time" is={decipherActivityPrefab}>
    <node name="wheel" x={-190} scaleX={SCALE} scaleY={SCALE}>
      {disc(560, 90)}
      <node name="_outerLight" width={90} height={90} y={OUTER.radius}>
        <Image path="kit/glow" tint={color.gold} width={190} height={170} />
      </node>
      <node name="_outer">
        <Image path="kit/glow" tint={{ ...color.gold, a: 150 }} width={150} height={130} y={OUTER.radius} />
        {rewards(OUTER, 10, 80)}
      </node>
      {disc(340, 150)}
      <node name="_inner">
        <Image path="kit/iconNext" tint={color.gold} width={48} height={48} y={INNER.radius} angle={90} />
        {rewards(INNER, 7, 62)}
      </node>
      <node name="_connector" width={8} height={20} anchorY={0} y={30}>
        <Sprite spriteFrame={picture('kit/white')} color={color.gold} />
      </node>
      <Image name="_pointer" path="kit/iconNext" tint={color.gold} width={40} height={40} y={45.5} angle={90} />
      <Frame name="_axleBtn" look="buttonPlain" border={16} width={76} height={76}>
        {part(Button)}
        <Image path="kit/iconLock" width={36} height={36} />
      </Frame>
    </node>
    <node name="side" x={330}>
      <TextButton
        name="_btnMore"
        lan="decipher_tasks"
        size={font.small}
        width={140}
        height={48}
        x={-78}
        y={190}
        is={Reminder}
      />
      <TextButton
        name="_btnGift"
        lan="decipher_packs"
        size={font.small}
        width={140}
        height={48}
        x={78}
        y={190}
        is={Reminder}
      />
      <node name="_btnReset" width={220} height={48} y={110}>
        {part(Button)}
        <Image name="_btnResetSp" path="kit/iconReset" width={34} height={34} x={-70} />
        <Text name="_btnResetLb" lan="decipher_reset" size={font.body} align="left" x={-42} width={150} />
      </node>
      <node name="_costIcon" width={40} height={40} x={-28} y={-44}>
        <Sprite />
      </node>
      <Text name="_costNum" size={font.body} bold align="left" x={0} y={-44} />
      <TextButton
        name="_btnOpen"
        lan="decipher_draw"
        kind="main"
        size={font.head}
        width={230}
        height={66}
        y={-104}
        is={Reminder}
      />
      <CheckBox name="_toggle" lan="draws_skip" x={-70} y={-190} />
    </node>
  </ActivityPage>
);
