/*
 * Previews a group hunt, with a report that holds the first player and a list of both.
 */
import { reportOf } from '@/testing/report';
import { samplePlayers } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

const { userData1, userData2 } = samplePlayers;

export default sample((node) =>
  node.$battleEndHuntGroup.setData(reportOf([{ userData1 }]), { userDataArr: [userData1, userData2] }),
);
