/*
 * Tests a horizontal and a vertical list with the same cell, and two buttons that refill them with
 * numbers or strings.
 */
import { Dialog, List, TextButton } from '@kit';
import { listTest } from '@/devtools/testScene/listTest';
import item from './listTestItem';

/**
 * The steps of 120 and 80 each leave 10 between cells of 110 by 70.
 */
export default (
  <Dialog width={900} height={600} is={listTest}>
    <List name="_scrollviewH" horizontal width={600} height={80} x={-100} y={200} space={120} cell={item} />
    <List name="_scrollviewV" width={120} height={420} x={320} space={80} cell={item} />
    <TextButton name="_btnResetListNum" text="0-99" x={-200} />
    <TextButton name="_btnResetListStr" text="str0-99" x={0} />
  </Dialog>
);
