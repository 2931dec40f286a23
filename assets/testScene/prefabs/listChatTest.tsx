/*
 * Tests a chat list whose lines are rich text, with a button that adds more.
 */
import { Dialog, Frame, font, List, Rich, TextButton } from '@kit';
import { listChat, listChatTestItem } from '@/devtools/testScene/listChatTest';

/**
 * The cell is as high as the list's step, 60; the background's 50 leaves the gap of 10 between
 * lines.
 */
const line = (
  <node name="listChatTestItem" width={560} height={60} is={listChatTestItem}>
    <Frame name="_bg" look="row" width={560} height={50} />
    <Rich name="_richtext" size={font.small} width={530} />
  </node>
);

export default (
  <Dialog width={680} height={640} is={listChat}>
    <List name="_scrollview" width={560} height={460} y={20} space={60} cell={line} />
    <TextButton name="_btn" text="添加" y={-265} />
  </Dialog>
);
