import { color, font, Image, ItemIcon, readable, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { huntTaskRewardItemPrefab } from '@/modes/challenge/hunt/huntTaskRewardItemPrefab';

/** What a task of the hunt brings; lists take it as their cell. */
export const TaskReward = ({ size = 100, ...props }: NodeProps & { size?: number }): Piece => (
  <node name="huntTaskRewardItemPrefab" {...props} width={size} height={size} is={huntTaskRewardItemPrefab}>
    <ItemIcon size={size} />
    <node name="_fetter" width={100} height={100} scaleX={size / 100} scaleY={size / 100}>
      <Image path="mainScene/img/huntPrefab/hunTaskPrefab/img_buff" width={96} height={96} />
      <Text
        name="_labFetter"
        lan=""
        size={readable(font.small, size / 100)}
        bold
        outline={color.deep}
        y={-34}
        width={120}
      />
    </node>
  </node>
);
