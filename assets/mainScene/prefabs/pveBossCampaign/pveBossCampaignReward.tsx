/*
 * Lays out the damage rewards dialog: two tabs, for the best and the total damage, stand above one
 * list that serves both. Each row has a goal and its progress on the left and up to three rewards
 * on the right.
 */
import { color, Dialog, Frame, font, ItemList, List, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { pveBossCampaignReward, pveBossCampaignRewardItem } from '@/modes/pve/boss_campaign/pveBossCampaignBattle';

const ROW = { width: 760, height: 96 } as const;

const Row = (
  <Frame name="pveBossCampaignRewardItem" look="row" {...ROW} is={pveBossCampaignRewardItem}>
    <Text name="_lab" lan="" size={font.small} bold align="left" x={-356} y={16} width={360} />
    <Text name="_labeProgress" size={font.small} tint={color.soft} align="left" x={-356} y={-18} width={300} />
    <ItemList name="_rewards" columns={3} lines={1} size={76} x={230} />
  </Frame>
);

/**
 * The tabs sit with their `ToggleGroup` in one node. Rows have a pitch of 96 + 8 = 104, so four
 * (416) fit in the list's 420.
 */
export default (
  <Dialog title="treasure_damageReward" width={840} height={600} is={pveBossCampaignReward}>
    <node name="tabs" width={440} height={50} y={196}>
      <ToggleGroup />
      <Tab name="_btn1" lan="boss_best" size={font.small} width={200} height={46} x={-110} />
      <Tab name="_btn2" lan="boss_total" size={font.small} width={200} height={46} x={110} />
    </node>
    <List name="_scrollView" width={ROW.width} height={420} y={-56} space={ROW.height + 8} cell={Row} />
  </Dialog>
);
