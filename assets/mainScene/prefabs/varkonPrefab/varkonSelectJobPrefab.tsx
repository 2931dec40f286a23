import { Frame, Row } from '@kit';
import { ToggleGroup } from '@/engine';
import { JOBS } from '@/units/hub/unitFilters';
import { varkonSelectJobPrefab } from '@/units/hub/varkonSelectJobPrefab';
import { Choice, jobPicture } from './varkonSelectRacePrefab';

export default (
  <Frame look="panel" width={280} height={50} is={varkonSelectJobPrefab}>
    <Row>
      <ToggleGroup />
      {JOBS.slice(1).map((job) => (
        <Choice name={`_toggleJob_${job}`} picture={jobPicture(job)} />
      ))}
    </Row>
  </Frame>
);
