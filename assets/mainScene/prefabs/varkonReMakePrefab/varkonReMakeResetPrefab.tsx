/*
 * Dialog that confirms a reset: it shows the returned items in a single line of five columns above
 * a cancel and a confirm button, with `varkonReMakeResetPrefab` behind it.
 */
import { color, Dialog, font, ItemList, Row, Text, TextButton } from '@kit';
import { varkonReMakeResetPrefab } from '@/units/remake/varkonReMakeResetPrefab';

export default (
  <Dialog title="varkonRemake_resetTitle" width={620} height={400} is={varkonReMakeResetPrefab}>
    <Text lan="reform_returned" size={font.small} tint={color.soft} y={86} />
    <ItemList name="_scrollview1" y={10} columns={5} lines={1} />
    <Row gap={36} y={-136}>
      <TextButton name="_btn_cancel" lan="3_common1" width={190} />
      <TextButton name="_btn_qure" lan="3_common2" kind="main" width={190} />
    </Row>
  </Dialog>
);
