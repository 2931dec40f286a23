/*
 * A small window with one line of three items, 234 of its 300 wide.
 */
import { Frame, ItemList } from '@kit';
import { DimensionWarBoxRreward } from '@/modes/pve/dimension_war/DimensionWarBox';

export default (
  <Frame look="window" width={300} height={110} is={DimensionWarBoxRreward}>
    <ItemList columns={3} lines={1} size={78} />
  </Frame>
);
