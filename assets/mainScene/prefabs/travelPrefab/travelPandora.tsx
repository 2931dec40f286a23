/*
 * Shows the outcome of a meeting on a wide band across the screen: pictures on the left, a
 * description and the reward on the right. The title stands above the band and the hint on closing
 * below it.
 */
import { Backdrop, color, Fill, Frame, font, Image, Rich, Text } from '@kit';
import { travelPandora } from '@/economy/travel/events/travelPandora';
import { Sprite } from '@/engine';

const ART = 'mainScene/img/travelPrefab/';

/**
 * `_box` and `_role` share the same x and both start visible, so `travelPandora` has to choose
 * between them.
 */
export default (
  <node width={1280} height={720} is={travelPandora}>
    <Fill />
    <Backdrop name="_mask" />
    <Frame look="band" border={[0, 4, 0, 4]} width={1280} height={320}>
      <Text name="_txtTitle" lan="" size={36} bold tint={color.gold} outline={color.deep} y={190} width={600} />
      <Image name="_box" path={`${ART}box`} width={220} height={220} x={-280} />
      <Image name="_role" path={`${ART}stranger`} width={220} height={270} x={-280} y={20} />
      <Rich name="_txtDesc" align="left" x={-130} y={56} width={560} />
      <node name="_imgRewardIcon" width={72} height={72} x={-90} y={-60}>
        <Sprite />
      </node>
      <Text name="_txtRewardNum" size={font.title} bold tint={color.gold} align="left" x={-40} y={-60} />
    </Frame>
    <Text lan="getItems_close" size={font.small} tint={color.soft} y={-200} />
  </node>
);
