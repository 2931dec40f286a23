/*
 * Lays out a panel with the shared level in large gold type, a centred sideways list of heroes, a
 * hint and the breach button. The list is 540 wide and steps by 108, so five icons fit before it
 * has to scroll.
 */
import { color, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { syncBreachLevel } from '@/units/sync/level/syncBreachLevel';

export default (
  <Frame look="panel" width={590} height={500} is={syncBreachLevel}>
    <Text lan="sync_shared" size={font.head} tint={color.soft} y={196} width={520} />
    <Text name="_labLevel" size={72} bold tint={color.gold} y={130} />
    <Text lan="sync_leaders" size={font.small} tint={color.soft} y={62} width={520} />
    <List
      name="_heroes"
      width={540}
      height={100}
      space={108}
      horizontal
      settings={{ center: true }}
      cell={<ItemIcon name="itemIconPrefab" />}
    />
    <Text name="_labHint" lan="" size={font.small} tint={color.soft} y={-86} width={520} height={52} />
    <TextButton name="_btnBreach" lan="sync_breach" kind="main" width={240} height={60} y={-150} />
  </Frame>
);
