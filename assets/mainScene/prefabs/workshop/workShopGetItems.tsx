import { Bar, color, font, ItemList, Result, Text, TextButton } from '@kit';
import { workShopGetItems } from '@/economy/workshop/workShopGetItems';

export default (
  <Result title="workshop_produced" height={380} is={workShopGetItems}>
    <ItemList columns={7} lines={1} size={92} y={112} />
    <Text name="_labLevel" size={font.head} bold align="right" x={-214} y={22} width={120} />
    <Bar name="_levelBar" width={400} height={14} y={22} />
    <Text name="_labLevelUp" lan="" size={font.body} bold tint={color.good} align="left" x={216} y={22} width={240} />
    <Text name="_labLevelRewards" lan="workshop_levelRewards" size={font.small} tint={color.gold} y={-14} />
    <ItemList name="_levelItems" columns={7} lines={1} size={76} y={-70} />
    <TextButton name="_btnWorkshop" lan="workshop_back" width={200} height={48} y={-150} />
  </Result>
);
