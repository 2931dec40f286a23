/*
 * Lays out a one-line rich text strip that starts hidden.
 */
import { color, Frame, font, Rich } from '@kit';
import { mainSpecialReward } from '@/mainline/screens/mainSpecialReward';

/**
 * Hiding is done on _root, so the outer node with the component stays active and can still run.
 */
export default (
  <node name="mainSpecialReward" width={440} height={40} is={mainSpecialReward}>
    <Frame name="_root" look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={440} height={40} active={false}>
      <Rich name="_richText" size={font.small} width={430} />
    </Frame>
  </node>
);
