/*
 * Lays out one hero on display: the figure, a large question mark and a plate with race, level,
 * name and stars. The plate ends at -174 - 36 = -210, the lower edge of the root, and the figure's
 * origin is 8 above its top.
 */
import { color, Frame, font, Stars, Text } from '@kit';
import { buildDisplayHero } from '@/economy/draws/reveal/buildDisplayHero';
import { Skeleton, Sprite } from '@/engine';

export default (
  <node name="buildDisplayHero" width={320} height={420} is={buildDisplayHero}>
    <node name="_spine" y={-130}>
      <Skeleton />
    </node>
    <Text name="_isSelect" text="?" size={120} bold tint={color.line} y={20} />
    <Frame look="row" width={300} height={72} y={-174}>
      <node name="_imgRace" width={36} height={36} x={-124} y={12}>
        <Sprite />
      </node>
      <Text name="_labLv" size={font.small} align="left" x={-100} y={14} width={80} />
      <Text name="_labName" lan="" bold align="right" x={142} y={14} width={170} />
      <Stars size={20} y={-18} />
    </Frame>
  </node>
);
