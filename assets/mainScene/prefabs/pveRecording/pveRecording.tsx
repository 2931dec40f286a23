/*
 * Lays out the dialog of clearance records: a list of players with level, power, time and a button
 * to watch the battle. A text for the empty case starts hidden.
 */
import { color, Dialog, Frame, font, Head, Image, List, Text, TextButton } from '@kit';
import { pveRecording, pveRecordingItem } from '@/modes/pve/hub/pveRecording';

const ROW = { width: 760, height: 92 } as const;
/**
 * Half the row to the left, -380; contents are placed from here, and the button from the mirrored
 * edge at -left - 80 = 300.
 */
const left = -ROW.width / 2;

const Record = (
  <Frame name="pveRecordingItem" look="row" {...ROW} is={pveRecordingItem}>
    <Head x={left + 56} scaleX={0.75} scaleY={0.75} />
    <Text name="_labName" bold align="left" x={left + 112} y={16} width={200} />
    <Text name="_labLv" lan="" size={font.small} tint={color.soft} align="left" x={left + 112} y={-16} width={200} />
    <Image path="kit/iconPower" tint={color.gold} width={22} height={22} x={-46} />
    <Text name="_labCombat" bold tint={color.gold} align="left" x={-28} width={120} />
    <Text name="_labDay" size={font.small} tint={color.soft} x={160} y={14} width={120} />
    <Text name="_labTime" size={font.small} tint={color.soft} x={160} y={-14} width={120} />
    <TextButton name="_btnVideo" lan="record_watch" kind="main" width={120} x={-left - 80} />
  </Frame>
);

/**
 * Rows follow at 102, so four of them take 3 * 102 + 92 = 398 of the 420 shown.
 */
export default (
  <Dialog title="record_clearances" width={840} height={540} is={pveRecording}>
    <List name="_records" width={ROW.width} height={420} y={-24} space={ROW.height + 10} cell={Record} />
    <Text name="_none" lan="clearance_none" tint={color.soft} width={600} active={false} />
  </Dialog>
);
