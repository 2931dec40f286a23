/*
 * Lays out the dialog of mine records: a list that repeats one row template, and a text for when
 * there is nothing to list. The row draws its outcome markers and its buttons from two small
 * tables, so a new entry there becomes a new node.
 */
import { color, Dialog, Frame, font, List, Rich, Tag, Text, TextButton } from '@kit';
import { pveMineRecord, pveMineRecordItem } from '@/modes/pve/mine/pveMineRecord';

const ROW = { width: 960, height: 92 } as const;
/**
 * The four markers share one spot at x -418 and start inactive, so a row shows none until one is
 * activated.
 */
const MARKERS = [
  ['_win', 'mine_won2', color.good],
  ['_fail', 'mine_lost', color.bad],
  ['_capture1', 'mine_captured', color.accent],
  ['_capture0', 'mine_taken', color.gold],
] as const;
/**
 * Order sets the place: x is 196 + 112 * i, giving 196, 308 and 420. The last button ends at 473,
 * just inside the row's half width of 480.
 */
const BUTTONS = [
  ['_btnBattle', 'mine_revenge'],
  ['_btnVideo', 'record_watch'],
  ['_btnStatistics', 'record_figures'],
] as const;

const Row = (
  <Frame name="pveMineRecordItem" look="row" {...ROW} is={pveMineRecordItem}>
    {MARKERS.map(([name, lan, tint]) => (
      <Tag name={name} lan={lan} tint={tint} width={90} height={30} x={-418} active={false} />
    ))}
    <Rich name="_labText" size={font.small} align="left" width={460} x={-356} y={12} />
    <Text name="_labTime" size={font.tiny} tint={color.soft} align="left" x={-356} y={-28} width={300} />
    {BUTTONS.map(([name, lan], i) => (
      <TextButton name={name} lan={lan} size={font.small} width={106} height={46} x={196 + 112 * i} />
    ))}
  </Frame>
);

export default (
  <Dialog title="mine_records" width={1040} height={620} is={pveMineRecord}>
    <List name="_scrollView" width={ROW.width} height={500} y={-30} space={ROW.height + 8} cell={Row} />
    <Text name="_labEmpty" lan="mine_noRecords" tint={color.soft} width={500} />
  </Dialog>
);
