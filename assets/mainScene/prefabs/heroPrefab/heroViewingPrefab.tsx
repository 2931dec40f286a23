/*
 * Builds a full-screen view of a unit's art, with a panel of name and description over it and a
 * bar of buttons on top. Input is blocked at the root, so touches do not reach the screen
 * underneath.
 */
import { Background, color, Fill, Frame, font, IconButton, Text, TextButton } from '@kit';
import { BlockInput, part, Skeleton, Sprite, Widget } from '@/engine';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import { heroViewingPrefab } from '@/units/handbook/heroViewingPrefab';

/**
 * The buttons are in `_top`, outside `_ui`, so hiding `_ui` clears the panel away and leaves them
 * in reach. The panel is anchored at its left edge, so its children count `x` from there. The
 * description is anchored at its top and grows downwards with its text: it starts at 4 and the
 * panel ends at -115, which leaves 119 before it runs out of the frame.
 */
export default (
  <node width={1280} height={720} is={heroViewingPrefab}>
    <Fill />
    <BlockInput />
    <Background name="bg" path="public/img/bg/hangar" />
    <node name="_lihuiSpine" x={160} y={-300} scaleX={1.6} scaleY={1.6} active={false}>
      <Skeleton />
    </node>
    <node name="_imgHeroStand" width={700} height={700} x={160}>
      <Sprite />
    </node>
    <node name="_mask" width={1280} height={720}>
      <Fill />
    </node>
    <node name="_ui" width={1280} height={720}>
      <Fill />
      <Frame look="panel" width={430} height={230} anchorX={0}>
        <Widget left={40} centerY={-40} />
        <node name="_imgIcon" width={84} height={84} x={66} y={58}>
          <Sprite />
        </node>
        <Text name="_labName" lan="" size={font.title} bold align="left" x={122} y={74} width={290} />
        <Text name="_labNickName" lan="" size={font.small} tint={color.soft} align="left" x={122} y={40} width={290} />
        <Text
          name="_txtDesc"
          lan=""
          align="left"
          verticalAlign="top"
          anchorY={1}
          x={26}
          y={4}
          width={380}
          overflow="resizeHeight"
        />
      </Frame>
    </node>
    <node name="_top" width={1280} height={72}>
      <Widget left={0} right={0} top={0} />
      <IconButton name="_btnClose" icon="iconBack" widget={{ left: 20, top: 8 }}>
        {part(ClearOfNotch)}
      </IconButton>
      <TextButton name="_btnView" lan="hero_viewArt" width={190} height={50} x={525} />
    </node>
  </node>
);
