/*
 * Builds the dialog that confirms a refit reset, showing the items in one line of five, the cost
 * below them and the two buttons.
 */
import { color, Dialog, font, ItemList, OwnedCost, Rich, Row, Text, TextButton } from '@kit';
import { varkonRefitResetPrefab } from '@/units/refit/varkonRefitResetPrefab';

/**
 * `OwnedCost` takes the names of its icon and count, which must match what the component looks
 * for.
 */
export default (
  <Dialog title="6_varkon_10131" width={640} height={480} is={varkonRefitResetPrefab}>
    <Rich lan="6_varkon_10130" size={font.small} tint={color.soft} width={560} y={120} />
    <Text lan="4_wish87" size={font.small} y={70} />
    <ItemList y={-2} columns={5} lines={1} />
    <OwnedCost icon="_img_cost" count="_txt_cost" y={-96} />
    <Row gap={36} y={-172}>
      <TextButton name="_btn_cancel" lan="3_common1" width={190} />
      <TextButton name="_btn_reset" lan="3_common2" kind="main" width={190} />
    </Row>
  </Dialog>
);
