import { color, Frame, Text } from '@kit';

/** As wide as its line, in the line's first cell. */
export default (
  <node>
    <Frame look="row" width={470} height={72} x={180}>
      <Text text="title2" tint={color.gold} />
    </Frame>
  </node>
);
