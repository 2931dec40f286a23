/*
 * The shared reward card with a small statistics button added near its foot.
 */
import { RewardCard, TextButton } from '@kit';
import { annihilationCard1 } from '@/battle/ui/results/annihilationCard1';

export default (
  <RewardCard is={annihilationCard1}>
    <TextButton name="_btnStatistics" lan="battle_statistics" size={15} width={110} height={34} y={-106} />
  </RewardCard>
);
