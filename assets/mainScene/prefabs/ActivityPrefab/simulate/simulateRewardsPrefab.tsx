/*
 * Lays out the rewards dialog as a list of rows, each with a title and its own horizontal list of
 * items.
 */
import { Dialog, Frame, font, ItemIcon, List, Text } from '@kit';
import { simulateRewardsItemPrefab, simulateRewardsPrefab } from '@/modes/challenge/simulate/simulateRewardsPrefab';

/**
 * The title ends at -300 + 240 = -60 and the items begin at 130 - 170 = -40, so neither covers the
 * other. Four icons fit; more have to scroll.
 */
const row = (
  <Frame look="row" name="simulateRewardsItemPrefab" width={640} height={96} is={simulateRewardsItemPrefab}>
    <Text name="_title" lan="" size={font.body} bold align="left" x={-300} width={240} />
    <List
      name="_rewards"
      horizontal
      width={340}
      height={80}
      x={130}
      space={84}
      cell={<ItemIcon name="itemIconPrefab" size={76} />}
    />
  </Frame>
);

export default (
  <Dialog title="simulate_rewards" width={720} height={560} is={simulateRewardsPrefab}>
    <List name="_scrollview" width={640} height={440} y={-30} space={106} cell={row} />
  </Dialog>
);
