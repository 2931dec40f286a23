import { color, Frame, font, Text } from '@kit';
import { UIOpacity } from '@/engine';
import { taskPopup } from '@/tasks/taskPopup';

export default (
  <node is={taskPopup}>
    <Frame name="_node" look="toast" border={[90, 0, 90, 0]} width={520} height={84} y={200}>
      <UIOpacity />
      <Text name="_Label" size={font.small} tint={color.gold} width={400} y={16} />
      <Text name="_Label1" size={font.head} width={400} y={-14} />
    </Frame>
  </node>
);
