/*
 * Presents one drawn robot in full screen: title above, figure between two lights, name and
 * closing hint below.
 */
import { Background, color, Fill, font, Text } from '@kit';
import { reinforceDrawCardPrefab } from '@/economy/draws/reinforce/reinforceDrawCardPrefab';
import { BlockInput, type Piece, Skeleton, Sprite } from '@/engine';

/**
 * Unlike the lights on the ten-card screen, these are active from the start.
 */
const Light = ({ name }: { name: string }): Piece => (
  <node name={name} y={20} scaleX={2.6} scaleY={2.6}>
    <Skeleton path="spine/uiSpine/robot_light" />
  </node>
);

/**
 * The scale of 1.7 sits on an unnamed parent, so a scale set on _spine multiplies with it instead
 * of replacing it. The lights stand outside that parent and keep their own 2.6.
 */
export default (
  <node width={1280} height={720} is={reinforceDrawCardPrefab}>
    <Fill />
    <BlockInput />
    <Background name="_bg" path="public/img/bg/space_recruit" />
    <Light name="_spineEffectBack" />
    <node y={-170} scaleX={1.7} scaleY={1.7}>
      <node name="_spine">
        <Skeleton />
      </node>
    </node>
    <Light name="_spineEffectFront" />
    <node name="_imgTitle" width={420} height={70} y={286}>
      <Sprite />
      <Text lan="reinforce_got" size={font.title} bold outline={color.deep} width={380} />
    </node>
    <Text name="_txtName" lan="" size={38} bold outline={color.deep} y={-250} width={600} />
    <Text lan="getItems_close" size={font.small} tint={color.soft} y={-316} />
  </node>
);
