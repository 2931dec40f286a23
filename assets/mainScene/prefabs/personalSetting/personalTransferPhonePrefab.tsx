/*
 * Lays out a phone dialog that offers a text and a button to copy, without any input.
 */
import { Dialog, Text, TextButton } from '@kit';
import { personalTransferPhonePrefab } from '@/social/profile/personalTransferPhonePrefab';

export default (
  <Dialog title="profile_phone" width={600} height={340} is={personalTransferPhonePrefab}>
    <Text name="_text" lan="6_wc_10005" width={500} height={120} y={20} />
    <TextButton name="_btnCopy" lan="profile_copy" kind="main" width={220} y={-96} />
  </Dialog>
);
