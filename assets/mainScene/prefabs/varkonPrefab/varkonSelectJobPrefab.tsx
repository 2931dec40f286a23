/*
 * Shows a small panel of job choices.
 */
import { Frame, JobChoices } from '@kit';
import { JOBS } from '@/units/hub/unitFilters';
import { varkonSelectJobPrefab } from '@/units/hub/varkonSelectJobPrefab';

/**
 * `slice(1)` leaves out the first entry of `JOBS` and copies the rest.
 */
export default (
  <Frame look="panel" width={280} height={50} is={varkonSelectJobPrefab}>
    <JobChoices toggle="_toggleJob_" jobs={JOBS.slice(1)} />
  </Frame>
);
