/*
 * Previews the wish selection with wishBuild times 10, handed over through giving.
 */
import { ActivityType } from '@/timed/ActivityHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving(ActivityType.wishBuild * 10));
