/*
 * Lists the income of each floor in a narrow dialog, reusing FloorRow with no extra children.
 */
import { Dialog, List } from '@kit';
import { pveMineFloorInfo, pveMineFloorInfoItem } from '@/modes/pve/mine/pveMineFloors';
import { FloorRow } from './floorRow';

/**
 * The list and its rows must agree on this width, as FloorRow places its contents from it.
 */
const WIDTH = 340;

export default (
  <Dialog title="mine_incomes" width={440} height={560} is={pveMineFloorInfo}>
    <List
      name="_scrollView"
      width={WIDTH}
      height={440}
      y={-30}
      space={80}
      cell={<FloorRow name="pveMineFloorInfoItem" width={WIDTH} is={pveMineFloorInfoItem} />}
    />
  </Dialog>
);
