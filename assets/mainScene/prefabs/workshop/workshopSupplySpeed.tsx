/*
 * Draws a strip of five small fields, each with an icon and a speed, numbered 0 to 4 in the node
 * names.
 */
import { color, Frame, font, Text } from '@kit';
import { workshopSupplySpeed } from '@/economy/workshop/workshopSupplySpeed';
import { Sprite } from '@/engine';

/**
 * Pitch of the fields; each is 6 narrower, which leaves the gap.
 */
const WIDTH = 116;

/**
 * Taking 2 from the index centres the strip: x runs from -232 to 232.
 */
export default (
  <node name="workshopSupplySpeed" width={WIDTH * 5 + 8} height={40} is={workshopSupplySpeed}>
    {[0, 1, 2, 3, 4].map((i) => (
      <Frame look="field" width={WIDTH - 6} height={34} x={(i - 2) * WIDTH}>
        <node name={`_img_icon_${i}`} width={32} height={32} x={-38}>
          <Sprite />
        </node>
        <Text name={`_lab_speed_${i}`} size={font.tiny} tint={color.text} align="left" x={-20} width={70} />
      </Frame>
    ))}
  </node>
);
