/*
 * Lays out a dialog of other players' teams that can be sent, using the shared TeamRow with a
 * head, name, server and queue badge added to it. A rule and a log button sit below the list.
 */
import { color, Dialog, DispatchRule, font, Head, List, QueueBadge, Text, TextButton } from '@kit';
import { pvpColstarDispatch, pvpColstarDispatchItem } from '@/modes/pvp_cross/star_map/pvpColstarDispatch';
import { TeamRow } from '../teamRow';

const ROW = { width: 960, height: 104 };

const Mate = (
  <TeamRow name="pvpColstarDispatchItem" is={pvpColstarDispatchItem} act="colstar_send" combatX={-366} {...ROW}>
    <Head x={-424} scaleX={0.72} scaleY={0.72} />
    <Text name="_labName" lan="" size={font.small} bold align="left" x={-374} y={32} width={180} />
    <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} align="left" x={-374} y={8} width={180} />
    <QueueBadge x={-222} y={-26} active />
  </TeamRow>
);

/**
 * Four rows take 104 + 3 * 112 = 440, exactly the list's height. _labNobody starts hidden and lies
 * where the rows would be, for an empty list.
 */
export default (
  <Dialog title="colstar_dispatch" width={1040} height={640} stays is={pvpColstarDispatch}>
    <List name="_scrollview" {...ROW} height={440} y={4} space={ROW.height + 8} cell={Mate} />
    <Text name="_labNobody" lan="colstar_noMates" tint={color.soft} active={false} />
    <DispatchRule x={-440} y={-264} />
    <TextButton name="_btnLog" lan="colstar_log" width={200} x={380} y={-264} />
  </Dialog>
);
