/*
 * Shows a piece after its star has risen, with its scores and the stars before and after.
 */
import { color, Image, ItemIcon, MaxStars, StagedResult } from '@kit';
import { collectUpStarSucc } from '@/units/collections/room/collectUpStarSucc';
import { Scores } from '../pieces';

/**
 * The two rows of stars need names of their own to be told apart.
 */
const stars = (
  <>
    <MaxStars name="_starsBefore" size={30} x={-150} />
    <Image path="kit/iconNext" tint={color.accent} width={28} height={28} />
    <MaxStars name="_starsAfter" size={30} x={150} />
  </>
);

export default (
  <StagedResult title="collect_starred" stars={stars} height={320} is={collectUpStarSucc}>
    <ItemIcon x={-230} y={-30} />
    <Scores width={380} x={60} y={-30} />
  </StagedResult>
);
