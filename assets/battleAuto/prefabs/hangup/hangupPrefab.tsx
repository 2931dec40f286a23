/*
 * The dialog of the gathered rewards. The left panel has the chest, the time and its progress; the
 * right side lists what has been gathered above a line and the yield below it. Under them are the
 * two actions, to quicken and to receive, with the cost of quickening at the far left.
 */
import { Bar, color, Dialog, Frame, font, ItemList, Line, NeedNum, Text, TextButton } from '@kit';
import { Skeleton } from '@/engine';
import { hangupPrefab } from '@/mainline/city/hangupPrefab';
import { RandomItem } from '../../../mainScene/prefabs/workshop/workshopRandomItem';

/**
 * Two pairs share a place, so their parts would overlap if shown together: _items with _labEmpty
 * at 122, 68, and NeedNum with _labFree at -290, -200.
 */
export default (
  <Dialog title="hangup_title" width={860} height={520} stays is={hangupPrefab}>
    <Frame look="row" width={230} height={290} x={-290} y={16}>
      <node name="_chest" y={14}>
        <Skeleton path="spine/uiSpine/hangupChest" />
      </node>
      <Text name="_labTime" size={font.small} bold y={-78} width={210} />
      <Bar name="_progressBar" width={190} height={10} y={-104} />
    </Frame>
    <Text lan="hangup_gathered" size={font.body} bold tint={color.accent} align="left" x={-156} y={160} width={400} />
    <ItemList name="_items" columns={7} size={66} x={122} y={68} cell={<RandomItem size={66} />} />
    <Text name="_labEmpty" lan="hangup_empty" size={font.body} tint={color.soft} x={122} y={68} width={400} />
    <Line width={556} x={122} y={-14} />
    <Text lan="hangup_yield" size={font.small} tint={color.soft} align="left" x={-156} y={-36} width={400} />
    <ItemList name="_yield" columns={7} lines={1} size={66} x={122} y={-92} />
    <Text name="_labLeft" size={font.small} tint={color.soft} x={-290} y={-164} width={230} />
    <NeedNum x={-290} y={-200} />
    <Text name="_labFree" size={font.small} tint={color.good} x={-290} y={-200} width={230} />
    <TextButton name="_btnQuicken" lan="hangup_quicken" width={220} x={-20} y={-182} />
    <TextButton name="_btnReceive" lan="hangup_receive" kind="main" width={240} x={240} y={-182} />
  </Dialog>
);
