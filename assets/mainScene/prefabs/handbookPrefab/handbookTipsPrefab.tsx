/*
 * Lays out a small confirmation dialog with a message, a checkbox and two buttons; it is marked as
 * not closable, which leaves the answer to the buttons.
 */
import { CheckBox, Dialog, Text, TextButton } from '@kit';
import { handbookTipsPrefab } from '@/units/handbook/handbookTipsPrefab';

export default (
  <Dialog width={620} height={320} closable={false} is={handbookTipsPrefab}>
    <Text lan="handbook_useless" y={70} width={520} height={90} />
    <CheckBox name="_toggle" lan="handbook_silent" x={-70} y={-20} />
    <TextButton name="_btnCancel" lan="3_common1" x={-120} y={-100} />
    <TextButton name="_btnOk" kind="main" lan="3_common2" x={120} y={-100} />
  </Dialog>
);
