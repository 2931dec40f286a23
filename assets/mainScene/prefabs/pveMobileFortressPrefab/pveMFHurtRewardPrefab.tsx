import { Frame, font, ItemList, Text } from '@kit';
import { pveMFHurtRewardPrefab } from '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';

export default (
  <Frame name="pveMFHurtRewardPrefab" look="window" width={286} height={146} is={pveMFHurtRewardPrefab}>
    <Text name="_labActiveReward" size={font.small} y={46} width={250} />
    <ItemList columns={3} lines={1} size={72} y={-20} />
  </Frame>
);
