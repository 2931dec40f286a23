/*
 * Opens the cross examination dialog for one event at position 1, branch 0.
 */
import { crossExaminationPrefab } from '@/mainline/events/crossExaminationPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(crossExaminationPrefab)!.init({ threadId: 11_003, id: 110_031, pos: 1, branch: 0 }),
);
