/*
 * Previews the details dialog with entry 3 of daylyTaskMap, which must already exist on the
 * academy record.
 */
import { academy } from '@/fleet/academy/academyRecord';
import { militaryCollegeDetailsPrefab } from '@/fleet/academy/errands/militaryCollegeDetailsPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(militaryCollegeDetailsPrefab)!.setData(academy().daylyTaskMap![3]));
