/*
 * Lays out a window with a title, a clipped map view and one button, over a full-screen backdrop.
 */
import { Backdrop, color, Fill, Frame, font, Image, Text, TextButton } from '@kit';
import { BlockInput, Mask, Sprite } from '@/engine';
import { newWorldTipPrefab } from '@/mainline/newWorld/newWorldTipPrefab';

/**
 * Size of the clipped view; the map offset below is worked out from it.
 */
const VIEW = { width: 900, height: 340 };

/**
 * The window has its own BlockInput so that touches on it do not fall through to _bg. _node_mapPic
 * starts at x = -450 and y = -170 - 60 = -230, the left edge of the view and 60 below its lower
 * edge.
 */
export default (
  <node width={1280} height={720} is={newWorldTipPrefab}>
    <Fill />
    <Backdrop name="_bg">
      <BlockInput />
    </Backdrop>
    <Frame look="window" width={960} height={520}>
      <BlockInput />
      <Text name="_title" lan="" size={font.title} bold tint={color.gold} y={214} width={860} />
      <node {...VIEW} y={8}>
        <Mask />
        <node name="_node_mapPic" x={-VIEW.width / 2} y={-VIEW.height / 2 - 60} scaleX={0.6} scaleY={0.6} />
        <Image path="kit/shade" tint={color.deep} {...VIEW} scaleY={-1} />
        <node y={-20} scaleX={0.8} scaleY={0.8}>
          <node name="_people" x={-620} y={0} width={320} height={320}>
            <Sprite />
          </node>
        </node>
      </node>
      <TextButton name="_cancel" lan="newWorld_enter" kind="main" width={240} y={-210} />
    </Frame>
  </node>
);
