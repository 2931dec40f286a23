/*
 * Shows the age notice; x -330 is half the width, which centres the left-aligned block.
 */
import { Dialog, font, Rich } from '@kit';
import { ageTipPrefab } from '@/app/login/ageTipPrefab';

export default (
  <Dialog title="3_login27" width={760} height={420} is={ageTipPrefab}>
    <Rich lan="3_login28" size={font.body} align="left" width={660} x={-330} y={-30} />
  </Dialog>
);
