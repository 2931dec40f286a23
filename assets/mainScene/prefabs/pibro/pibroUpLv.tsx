import { AmountStrip, AttrList, Cost, color, Frame, Image, Text, TextButton } from '@kit';
import { type NodeProps, type Piece, part } from '@/engine';
import { pibroUpLv } from '@/fleet/pibro/pibroUpLv';
import { Reminder } from '@/player/Reminder';

export const PANEL = { width: 510, height: 600 };

/** A tab that develops a robot, with the price of the next step; the look of a `RobotTab`. */
export const RobotPanel = ({
  lan,
  price = <Cost />,
  children,
  is,
}: NodeProps & { lan: string; price?: Piece }): Piece => (
  <Frame look="panel" {...PANEL} is={is}>
    {children}
    <node name="_nodeCost" y={-190}>
      {price}
    </node>
    <TextButton name="_btnUp" lan={lan} kind="main" width={220} height={58} y={-250}>
      {part(Reminder)}
    </TextButton>
    <Text name="_labMax" lan="pibro_max" tint={color.gold} y={-230} width={400} />
  </Frame>
);

export default (
  <RobotPanel lan="pibro_levelUp" price={<AmountStrip name="_richCost" />} is={pibroUpLv}>
    <node name="_ui" {...PANEL}>
      <Text name="_labLv" size={40} bold x={-110} y={220} width={150} />
      <Image name="_imgNext" path="kit/iconNext" tint={color.accent} width={36} height={36} y={220} />
      <Text name="_labNextLv" size={40} bold tint={color.good} x={110} y={220} width={150} />
      <AttrList name="_scrollviewAttr" grows width={470} height={300} y={20} />
    </node>
  </RobotPanel>
);
