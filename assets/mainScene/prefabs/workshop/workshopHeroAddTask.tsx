/*
 * Wraps the shared RiseRows in a lower result panel, centred because nothing else follows them.
 */
import { Result } from '@kit';
import { workshopHeroAddTask } from '@/economy/workshop/workshopHeroAddTask';
import { RiseRows } from './facilityRise';

export default (
  <Result title="workshop_taskRise" height={220} is={workshopHeroAddTask}>
    <RiseRows level="workshop_taskLevel" y={0} />
  </Result>
);
