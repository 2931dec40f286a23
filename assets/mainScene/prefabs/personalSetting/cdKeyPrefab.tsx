/*
 * Lays out the dialog for entering a code, with an explanation, an input and a send button.
 */
import { Dialog, Input, Text, TextButton } from '@kit';
import { cdKeyPrefab } from '@/social/profile/cdKeyPrefab';

/**
 * The left-aligned text starts at x -210, level with the input's left edge.
 */
export default (
  <Dialog title="1_userInfo_8" width={560} height={340} is={cdKeyPrefab}>
    <Text lan="1_setting_100001" align="left" x={-210} y={62} width={420} />
    <Input name="_editCode" hint="1_setting_100014" width={420} y={10} />
    <TextButton name="_btnSend" lan="1_setting_100002" kind="main" width={220} y={-96} />
  </Dialog>
);
