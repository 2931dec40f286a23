/*
 * Shows the help text of the assembling game as one block in a titled dialog.
 */
import { Dialog, font, Text } from '@kit';
import { assemble3dHelp } from '@/mainline/events/assemble/assemble3dHelp';

export default (
  <Dialog title="event_name_14" width={640} height={340} is={assemble3dHelp}>
    <Text lan="assemble3d_help" size={font.body} width={540} height={190} y={-10} />
  </Dialog>
);
