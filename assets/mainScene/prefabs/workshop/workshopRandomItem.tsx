import { ItemIcon } from '@kit';
import { workshopRandomItem } from '@/economy/workshop/workshopRandomItem';
import type { Piece } from '@/engine';
import workshopLabActivity from './workshopLabActivity';

/** An item that the workshop brings; those that an activity adds say so. */
export const RandomItem = ({ size = 72 }: { size?: number }): Piece => (
  <node name="workshopRandomItem" width={size} height={size} is={workshopRandomItem}>
    <ItemIcon size={size} />
    <node name="isHangUpActivity" width={58} height={20} y={size / 2 - 8} active={false}>
      {workshopLabActivity}
    </node>
  </node>
);

export default <RandomItem />;
