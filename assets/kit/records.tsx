import { Layout, type NodeProps, type Parts, type Piece, ToggleGroup } from '@/engine';
import { Tab, TextButton } from './buttons';
import { Dialog, Frame, Image } from './frames';
import { List } from './list';
import { Head } from './shared';
import { Text } from './text';
import { color, font } from './theme';

const ROW = { width: 1020, height: 116 };
const HEADS = ['_headPrefab', '_headPrefab1'];
const BUTTONS = [
  ['_btnVideo', 'record_watch'],
  ['_btnStatistics', 'record_figures'],
  ['_btnShare', 'record_share'],
] as const;

/** One of the two players; the children are what a mode adds. */
const Side = ({ place, rank }: { place: 1 | 2; rank: string }): Piece => {
  const out = place === 1 ? -1 : 1;
  const text = { align: place === 1 ? 'left' : 'right', x: out * 390, width: 200 } as const;
  const value = { ...text, x: out * 366, width: 100 };
  return (
    <>
      <Head name={HEADS[place - 1]} x={out * 446} scaleX={0.84} scaleY={0.84} />
      <Text name={`_labNick_${place}`} size={font.small} bold {...text} y={36} />
      <Text name={`_labServerId_${place}`} lan="" size={font.tiny} tint={color.soft} {...text} y={12} />
      <Image path="kit/iconPower" tint={color.gold} width={18} height={18} x={out * 380} y={-14} />
      <Text name={`_labCombat_${place}`} size={font.small} tint={color.gold} {...value} y={-14} />
      <node x={out * 390} y={-38} anchorX={place === 1 ? 0 : 1}>
        <Layout type="horizontal" spacingX={8} />
        <Text lan={rank} size={font.tiny} tint={color.soft} />
        <Text name={`_labRank_${place}`} size={font.small} />
      </node>
    </>
  );
};

interface RecordProps extends NodeProps {
  /** The text key of what the mode ranks by. */
  rank: string;
}

/** A battle between two players; the look of a `BattleRecordRow`. */
export const BattleRecord = ({ rank, children, ...props }: RecordProps): Piece => (
  <node {...props} {...ROW}>
    <Frame name="_imgBgWin" look="row" tint={color.accent} {...ROW}>
      <Text lan="record_won" size={font.head} bold tint={color.good} y={32} />
    </Frame>
    <Frame name="_imgBgLose" look="row" {...ROW}>
      <Text lan="record_lost" size={font.head} bold tint={color.bad} y={32} />
    </Frame>
    <Side place={1} rank={rank} />
    <Side place={2} rank={rank} />
    {BUTTONS.map(([name, lan], i) => (
      <TextButton name={name} lan={lan} size={font.tiny} width={88} height={40} x={94 * (i - 1)} y={-22} />
    ))}
    {children}
  </node>
);

interface RecordListProps extends NodeProps {
  /** A row, usually a `BattleRecord`. */
  cell: Piece;
  space: number;
}

/** A list of battle records, or the word that there are none. */
export const RecordList = (props: RecordListProps): Piece => (
  <List {...props} width={ROW.width}>
    <Text name="none" lan="record_none" size={font.small} tint={color.soft} active={false} />
  </List>
);

interface RecordsProps {
  is: Parts;
  /** A row, usually a `BattleRecord`. */
  cell: Piece;
  /** There is a second list, of what others have fought. */
  hasOthers?: boolean;
}

/** A dialog with battle records; the look of `BattleRecords`. */
export const RecordsDialog = ({ is, cell, hasOthers = false }: RecordsProps): Piece => {
  const list = { height: hasOthers ? 470 : 524, y: hasOthers ? -54 : -30, space: ROW.height + 8 };
  return (
    <Dialog title="record_title" width={1090} height={650} is={is}>
      {hasOthers && (
        <node name="tabs" width={400} height={50} y={218}>
          <ToggleGroup />
          <Tab name="_toggle1" lan="record_own" size={font.small} width={180} height={44} x={-96} />
          <Tab name="_toggle2" lan="record_others" size={font.small} width={180} height={44} x={96} />
        </node>
      )}
      <RecordList name="_scrollviewVs" {...list} cell={cell} />
      {hasOthers && <RecordList name="_scrollviewHotVs" {...list} cell={cell} />}
    </Dialog>
  );
};
