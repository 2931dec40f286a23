/*
 * Lists the rewards for numbers of draws, each row with its title, progress, prizes and claim
 * state.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { buildTimesRewardsItemPrefab } from '@/economy/draws/rewards/buildTimesRewardsItemPrefab';
import { buildTimesRewardsPrefab } from '@/economy/draws/rewards/buildTimesRewardsPrefab';

const ROW = { width: 760, height: 108 };
/**
 * Shared by the three claim states, which therefore lie on one spot.
 */
const button = { width: 130, height: 46, x: 296 };

/**
 * The two labels set height after spreading button, so 28 wins over 46; before the spread it would
 * be lost. _num ends at x = -300 and _sum starts at -298, so the pair stays together however long
 * the numbers get. Four prizes at 84 fill 336 of the list's 340.
 */
const row = (
  <Frame name="buildTimesRewardsItemPrefab" look="row" {...ROW} is={buildTimesRewardsItemPrefab}>
    <Text name="_title" lan="" size={font.body} bold align="left" x={-360} y={20} width={220} />
    <Text name="_num" size={font.small} bold align="right" x={-300} y={-18} />
    <Text name="_sum" size={font.small} tint={color.soft} align="left" x={-298} y={-18} />
    <List
      name="_rewards"
      horizontal
      width={340}
      height={84}
      x={46}
      space={84}
      cell={<ItemIcon name="itemIconPrefab" size={78} />}
    />
    <Text name="_txtReceived" lan="activity_claimed" size={font.small} tint={color.good} {...button} height={28} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" size={font.small} {...button} />
    <Text name="_btnNoGet" lan="activity_ahead" size={font.small} tint={color.soft} {...button} height={28} />
  </Frame>
);

export default (
  <Dialog title="draws_times" width={840} height={560} is={buildTimesRewardsPrefab}>
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} y={200} />
    <List name="_list" width={ROW.width} height={440} y={-42} space={ROW.height + 10} cell={row} />
  </Dialog>
);
