/*
 * Shows a blessing just received, with its icon on the left and its name and description beside
 * it. The sprite and both texts start empty, for `travelBless` to fill.
 */
import { color, font, Result, Rich, Text } from '@kit';
import { travelBless } from '@/economy/travel/events/travelBless';
import { Sprite } from '@/engine';

export default (
  <Result title="travel_blessed" height={300} is={travelBless}>
    <node name="_imgIcon" width={150} height={150} x={-230}>
      <Sprite />
    </node>
    <Text name="_txtName" lan="" size={font.title} bold tint={color.gold} align="left" x={-110} y={44} width={460} />
    <Rich name="_txtDesc" align="left" x={-110} y={-20} width={460} />
  </Result>
);
