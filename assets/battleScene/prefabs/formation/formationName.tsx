/*
 * Lays out a dialog with one input, limited to 12 characters, and a confirm button, run by the
 * `formationName` component.
 */
import { Dialog, Input, TextButton } from '@kit';
import { formationName } from '@/formation/saved/formationName';

export default (
  <Dialog title="formation_rename" width={560} height={320} is={formationName}>
    <Input name="_editName" hint="formation_nameHint" maxLength={12} width={400} y={6} />
    <TextButton name="_btnSave" lan="3_common2" kind="main" y={-92} />
  </Dialog>
);
