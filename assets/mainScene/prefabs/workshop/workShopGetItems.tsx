/*
 * Result screen for what the workshop produced: gathered items on top, the level with its bar in
 * the middle, level rewards below. Two item lists are present: the upper keeps the kit's default
 * name and the lower is `_levelItems`, so they stay distinct for `workShopGetItems`.
 */
import { Bar, color, font, ItemList, Result, Text, TextButton } from '@kit';
import { workShopGetItems } from '@/economy/workshop/workShopGetItems';

export default (
  <Result title="workshop_produced" height={484} is={workShopGetItems}>
    <ItemList columns={7} size={92} y={114} />
    <Text name="_labLevel" size={font.head} bold align="right" x={-214} y={-30} width={120} />
    <Bar name="_levelBar" width={400} height={14} y={-30} />
    <Text name="_labLevelUp" lan="" size={font.body} bold tint={color.good} align="left" x={216} y={-30} width={240} />
    <Text name="_labLevelRewards" lan="workshop_levelRewards" size={font.small} tint={color.gold} y={-66} />
    <ItemList name="_levelItems" columns={7} lines={1} size={76} y={-122} />
    <TextButton name="_btnWorkshop" lan="workshop_back" width={200} height={48} y={-202} />
  </Result>
);
