/*
 * Previews a task row whose condition is `exclusive_id` with value 3, for `h_1`.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(
  giving(
    {
      icon: 'task_core',
      name: 'varkonAwake_core',
      des: 'varkonAwake_coreText',
      condition: 'exclusive_id',
      value: 3,
      star: 0,
      jump: 0,
    },
    0,
    [],
    'h_1',
  ),
);
