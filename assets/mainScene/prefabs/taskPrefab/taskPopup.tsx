import { color, Fill, Frame, font, Text } from '@kit';
import { UIOpacity, Widget } from '@/engine';
import { taskPopup } from '@/tasks/taskPopup';

/** Beside the headings of results, which it often comes with. */
export default (
  <node width={1280} height={720} is={taskPopup}>
    <Fill />
    <Frame name="_node" look="toast" border={[90, 0, 90, 0]} width={430} height={84}>
      <Widget left={0} top={84} />
      <UIOpacity />
      <Text name="_Label" size={font.small} tint={color.gold} width={340} y={16} />
      <Text name="_Label1" size={font.head} width={340} y={-14} />
    </Frame>
  </node>
);
