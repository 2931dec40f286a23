/*
 * Draws one row of the dispatch list: the item, the name, the quality and the cost on the left,
 * and an action on the right. The action has two states, _offer with a button to open it and _run
 * with the time or a button to receive, and the row starts in the first.
 */
import { color, Frame, font, ItemIcon, Text, TextButton } from '@kit';
import { dispatchItem } from '@/economy/dispatch/dispatchItem';

/**
 * Exported because dispatchPrefab spaces its list by this height; a taller row therefore moves the
 * list's rows apart by itself.
 */
export const ROW = { width: 596, height: 116 };
/**
 * Counted from the centre of the row, as _offer and _run sit at its centre themselves. The right
 * edge lands at 210 + 68 = 278, which is 20 short of the row's edge at 298.
 */
const button = { width: 136, height: 50, x: 210, size: font.small };

/**
 * Within _run the time and the receive button lie on the same spot, so the one not needed has to
 * be hidden.
 */
export default (
  <Frame look="row" name="dispatchItem" {...ROW} is={dispatchItem}>
    <ItemIcon size={88} x={-236} />
    <Text name="_labName" lan="" bold align="left" x={-176} y={26} width={290} />
    <Text name="_labQuality" lan="" size={font.small} align="left" x={-176} y={-8} width={120} />
    <node width={140} height={28} x={-20} y={-8}>
      <Text lan="dispatch_cost" size={font.small} tint={color.soft} align="left" x={-50} width={60} />
      <Text name="_labCost" size={font.small} bold tint={color.accent} align="left" x={16} width={60} />
    </node>
    <node name="_offer" width={136} height={50}>
      <TextButton name="_btnOpen" lan="dispatch_open" {...button} />
    </node>
    <node name="_run" width={136} height={50} active={false}>
      <Text name="_labTime" size={font.body} bold tint={color.gold} x={210} width={136} />
      <TextButton name="_btnReceive" lan="dispatch_receive" kind="main" {...button} />
    </node>
  </Frame>
);
