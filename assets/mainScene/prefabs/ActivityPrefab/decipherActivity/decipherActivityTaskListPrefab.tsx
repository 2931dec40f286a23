/*
 * Lists the decipher tasks as claim rows in a dialog, with a picture at the top left.
 */
import { CLAIM_ROW, ClaimRow, Dialog, List } from '@kit';
import { decipherActivityTaskItemPrefab } from '@/activities/decipher/decipherActivityTaskItemPrefab';
import { decipherActivityTaskListPrefab } from '@/activities/decipher/decipherActivityTaskListPrefab';
import { Sprite } from '@/engine';

/**
 * The names given here label the row's text, its not-yet-complete state and its go button.
 */
const cell = (
  <ClaimRow
    name="decipherActivityTaskItemPrefab"
    text="_text"
    ahead="_labNotComplete"
    go="_btnGo"
    is={decipherActivityTaskItemPrefab}
  />
);

/**
 * The picture's lower edge is at 205 and the list's top at 196, so there is little room to enlarge
 * either.
 */
export default (
  <Dialog title="decipher_tasks" width={1010} height={620} is={decipherActivityTaskListPrefab}>
    <node name="_picture" width={86} height={86} x={-420} y={248}>
      <Sprite />
    </node>
    <List name="_scrollview" width={CLAIM_ROW.width} height={480} space={CLAIM_ROW.space} y={-44} cell={cell} />
  </Dialog>
);
