/*
 * Lays out a smaller view of a pibro, with its facts and one button for the ways to get it.
 */
import { Dialog, RobotFacts, TextButton } from '@kit';
import { pibroInfoPreview } from '@/fleet/pibro/pibroInfoPreview';

export default (
  <Dialog is={pibroInfoPreview} width={560} height={560} closable={false}>
    <RobotFacts y={190} attributes={132} />
    <TextButton name="_btnJumpPaths" lan="itemInfo_ways" width={220} height={48} y={-240} />
  </Dialog>
);
