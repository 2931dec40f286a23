import { color, Dialog, List, RewardCard, Text, TextButton } from '@kit';
import { annihilationCard1 } from '@/battle/ui/results/annihilationCard1';
import { pveAbyssFlipPrefab } from '@/modes/pve/abyss/pveAbyssFlipPrefab';

const Card = (
  <node name="annihilationCard1" width={130} height={230} is={annihilationCard1}>
    <RewardCard y={24} />
    <TextButton name="_btnStatistics" lan="battle_statistics" size={15} width={110} height={34} y={-84} />
  </node>
);

export default (
  <Dialog title="abyss_cards" width={760} height={520} is={pveAbyssFlipPrefab}>
    <List name="_cards" columns={5} width={690} height={300} y={10} space={236} cell={Card} />
    <Text name="_none" lan="abyss_noCards" tint={color.soft} width={500} />
    <TextButton name="_btnFlip" lan="abyss_turn" kind="main" width={220} y={-204} />
  </Dialog>
);
