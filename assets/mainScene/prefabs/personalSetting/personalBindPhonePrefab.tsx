/*
 * Lays out the dialog that binds a phone number, in two steps: send a code, then bind with it.
 */
import { Dialog, Input, TextButton } from '@kit';
import { personalBindPhonePrefab } from '@/social/profile/personalBindPhonePrefab';

/**
 * The code input and the send button together span x -240 to 240, as wide as the phone input
 * above.
 */
export default (
  <Dialog title="profile_phone" width={600} height={380} is={personalBindPhonePrefab}>
    <Input name="_editPhone" hint="profile_phoneHint" maxLength={11} width={480} y={66} />
    <Input name="_editCode" hint="profile_codeHint" width={280} x={-100} y={-4} />
    <TextButton name="_btnSend" lan="6_wc_10004" label="_sendLabel" width={188} height={52} x={146} y={-4} />
    <TextButton name="_btnBind" lan="profile_bind" kind="main" width={220} y={-110} />
  </Dialog>
);
