/*
 * Gives the preview of the box the daily kind as data.
 */
import { TaskKind } from '@/tasks/taskKinds';
import { giving } from '../../../../tools/preview/sample';

export default { give: giving(TaskKind.daily) };
