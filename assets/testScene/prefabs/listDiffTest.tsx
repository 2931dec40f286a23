/*
 * Tests a list that mixes kinds of cells, four to a line of 480.
 */
import { Dialog, List } from '@kit';
import { listDiffTest } from '@/devtools/testScene/listDiffTest';
import item from './listTestItem';

export default (
  <Dialog width={640} height={600} is={listDiffTest}>
    <List name="_scrollview" width={480} height={480} space={70} columns={4} cell={item} />
  </Dialog>
);
