/*
 * Draws a star box with a number, a check mark and a red dot.
 */
import { color, Image, Text } from '@kit';
import { Button, part } from '@/engine';
import { DimensionWarBox } from '@/modes/pve/dimension_war/DimensionWarBox';

/**
 * Shared by two pictures that cover each other exactly. `_btn` is the dimmed one and lies on top,
 * so `_img2` shows properly only while `_btn` is hidden.
 */
const BOX = { path: '$bundleRes/public/itemIcon/box_stars', width: 76, height: 76, y: 8 } as const;

export default (
  <node width={90} height={110} is={DimensionWarBox}>
    <Image name="_img2" {...BOX}>
      {part(Button)}
    </Image>
    <Image name="_btn" {...BOX} tint={color.soft}>
      {part(Button)}
    </Image>
    <Image name="_gou" path="kit/iconCheck" tint={color.good} width={36} height={36} x={20} y={-6} active={false} />
    <Image name="_red" path="kit/dot" width={18} height={18} x={34} y={40} active={false} />
    <Text name="_num" bold outline={color.deep} y={-44} width={80} />
  </node>
);
