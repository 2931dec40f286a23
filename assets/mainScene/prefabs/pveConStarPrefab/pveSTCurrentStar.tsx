/*
 * Shows the star conditions on a small translucent plate, which the `Widget` pins 88 from the top
 * and 16 from the left.
 */
import { color, Frame, StarConditions } from '@kit';
import { Widget } from '@/engine';
import { pveSTCurrentStar } from '@/modes/pve/hub/pveSTCurrentStar';

export default (
  <Frame look="plate" border={8} tint={{ ...color.deep, a: 150 }} width={300} height={116} is={pveSTCurrentStar}>
    <Widget top={88} left={16} />
    <StarConditions width={280} />
  </Frame>
);
