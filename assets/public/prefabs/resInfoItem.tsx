import { color, Frame, font, Text, TextButton } from '@kit';
import { resInfoItem } from '@/bag/resInfoItem';
import { Sprite } from '@/engine';

/** What a list of them needs. */
export const RESOURCE = { width: 640, height: 112 };

export default (
  <Frame name="resInfoItem" look="row" {...RESOURCE} is={resInfoItem}>
    <node name="_imgBg" width={300} height={RESOURCE.height - 4} x={-RESOURCE.width / 2 + 152}>
      <Sprite />
    </node>
    <node name="_icon" width={88} height={88} x={-RESOURCE.width / 2 + 60}>
      <Sprite />
    </node>
    <Text name="_labName" bold align="left" x={-200} y={28} width={220} />
    <Text name="_labNum" size={font.small} align="right" x={160} y={28} width={150} />
    <Text name="_labDesc" size={font.tiny} tint={color.soft} align="left" x={-200} y={-16} width={350} height={46} />
    <TextButton name="_btnGet" lan="itemInfo_get" width={120} height={48} x={242} />
  </Frame>
);
