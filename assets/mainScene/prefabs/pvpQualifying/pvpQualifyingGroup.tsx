/*
 * Offers three groups side by side, each with a picture and a button.
 */
import { Dialog, Image, TextButton } from '@kit';
import { groupName, groupPicture } from '@/modes/qualifying/pvpQualifying';
import { pvpQualifyingGroup } from '@/modes/qualifying/pvpQualifyingGroup';

/**
 * The numbers go into the node names and, through (group - 2) * 230, into the places -230, 0 and
 * 230.
 */
const GROUPS = [1, 2, 3];

export default (
  <Dialog title="qualifying_groups" width={760} height={420} is={pvpQualifyingGroup}>
    {GROUPS.map((group) => (
      <node name={`_nodeGroup${group}`} x={(group - 2) * 230} y={-20}>
        <Image path={groupPicture(group)} width={150} height={150} y={40} />
        <TextButton name={`_btnGroup${group}`} lan={groupName(group)} width={190} y={-90} />
      </node>
    ))}
  </Dialog>
);
