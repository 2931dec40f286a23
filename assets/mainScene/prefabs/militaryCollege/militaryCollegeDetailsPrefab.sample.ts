import { academy } from '@/units/academy/academyRecord';
import { militaryCollegeDetailsPrefab } from '@/units/academy/errands/militaryCollegeDetailsPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(militaryCollegeDetailsPrefab)!.setData(academy().daylyTaskMap![3]));
