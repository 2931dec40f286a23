/*
 * Draws one talent cell: stacked backgrounds for its states, an icon, a bar with four marks, a
 * level plate and a selection frame. The states overlap in one place, so the look depends on which
 * nodes `varkonReMakeTalentItem` leaves visible.
 */
import { Bar, color, Frame, font, Image, Text } from '@kit';
import { Button, type Piece, part, Skeleton, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonReMakeTalentItem } from '@/units/remake/varkonReMakeTalentItem';

const SIZE = { width: 104, height: 130 };

/**
 * Marks sit at mark * 21 - 52, so -31, -10, 11 and 32: about the middle of each quarter of the
 * 84-wide bar. Changing the bar's width means changing both numbers.
 */
export const Talent = (): Piece => (
  <node name="varkonReMakeTalentItem" {...SIZE} is={varkonReMakeTalentItem}>
    {[part(Button), part(ButtonScaler)]}
    <Frame name="_bgUnActive" look="row" {...SIZE} />
    <Frame name="_bgActive" look="row" tint={color.accent} {...SIZE} />
    <Frame name="_bgAllActive" look="row" tint={color.gold} {...SIZE} />
    <node name="_icon" width={72} height={72} y={16}>
      <Sprite />
    </node>
    <Bar name="_bgFrame" width={84} height={10} y={-34} />
    {[1, 2, 3, 4].map((mark) => (
      <node name={`_nodeActive${mark}`} x={mark * 21 - 52} y={-34}>
        <Image path="kit/dot" tint={color.good} width={12} height={12} />
        <node name={`_spine${mark}`} scaleX={0.12} scaleY={0.12}>
          <Skeleton />
        </node>
      </node>
    ))}
    <node name="_nodeLevel" y={-52}>
      <Image name="_bgBlue" path="kit/plate" tint={color.line} width={44} height={20} />
      <Image name="_bgRed" path="kit/plate" tint={color.bad} width={44} height={20} />
      <Text name="_txt_level" size={font.tiny} bold outline={color.deep} />
    </node>
    <Frame name="_img_remkeSelect" look="select" tint={color.gold} width={112} height={138} />
  </node>
);

/**
 * A ready element for showing the cell alone; lists take the `Talent` function.
 */
export default <Talent />;
