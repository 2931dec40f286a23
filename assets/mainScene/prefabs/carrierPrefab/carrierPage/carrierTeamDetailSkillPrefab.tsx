/*
 * Lays out the dialog with the skills of one floor. FloorCards is exported because the dialog with
 * the carrier list shows the same three cards.
 */
import { Dialog, Row } from '@kit';
import { carrierTeamDetailSkillPrefab } from '@/fleet/carrier/tech/carrierTeamDetailSkillPrefab';
import { ScienceCard } from './carrierDetailScienceItem';

/**
 * Three cards of 300 with two gaps of 16 take 932 units.
 */
export const FloorCards = () => (
  <Row gap={16} y={-28}>
    {[0, 1, 2].map((i) => (
      <ScienceCard name={`_carrierDetailScienceItem${i}`} />
    ))}
  </Row>
);

export default (
  <Dialog title="carrier_floorSkills" width={1000} height={560} stays is={carrierTeamDetailSkillPrefab}>
    <FloorCards />
  </Dialog>
);
