/*
 * Asks for a camera setting as text, in a box of several lines with one button to confirm.
 */
import { Dialog, Input, TextButton } from '@kit';
import { cfgSkillCameraEditString } from '@/devtools/camera/cfgSkillCameraEditString';

export default (
  <Dialog width={760} height={320} is={cfgSkillCameraEditString}>
    <Input name="_editbox" multiline width={660} height={140} y={20} />
    <TextButton name="_btnOk" text="确定" kind="main" y={-110} />
  </Dialog>
);
