/*
 * Lays out the fallback tab, with the altar unit on the left and an explanation above a preview
 * button on the right.
 */
import { color, Frame, font, Text, TextButton } from '@kit';
import { heroAltarFallback } from '@/units/altar/heroAltarFallback';
import { AltarUnit } from './altarUnit';

/**
 * The explanation is anchored at its top edge, so longer translations grow down towards the button
 * and leave the heading clear.
 */
export default (
  <node width={1280} height={720} is={heroAltarFallback}>
    <AltarUnit />
    <Frame look="panel" width={480} height={520} x={320} y={-40}>
      <Text lan="heroAltar_fallback" size={font.head} bold tint={color.gold} y={220} />
      <Text
        lan="heroAltar_fallbackText"
        align="left"
        verticalAlign="top"
        overflow="resizeHeight"
        x={-210}
        anchorY={1}
        y={170}
        width={420}
      />
      <TextButton name="_qure" kind="main" lan="heroAltar_preview" width={230} height={60} y={-220} />
    </Frame>
  </node>
);
