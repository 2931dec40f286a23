/*
 * Lays out a small plate with a title line above a star and number line.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { part } from '@/engine';
import { newWorldTitlePrefab } from '@/mainline/newWorld/newWorldTitlePrefab';

/**
 * Shared by the root and the plate behind the texts, so that they stay the same size.
 */
const SIZE = { width: 118, height: 46 };

/**
 * The title spans 0 to 22 and the number -20 to 0, so the lines meet without overlapping.
 */
export default (
  <node name="newWorldTitlePrefab" {...SIZE}>
    {part(newWorldTitlePrefab)}
    <Frame name="_blackBg" look="plate" border={8} tint={{ ...color.deep, a: 225 }} {...SIZE} />
    <Text name="_title" lan="" size={font.tiny} bold tint={color.soft} y={11} width={108} height={22} />
    <Image name="_star" path="kit/iconStar" width={15} height={15} x={-34} y={-10} />
    <Text name="_num" lan="" size={font.tiny} y={-10} width={106} height={20} />
  </node>
);
