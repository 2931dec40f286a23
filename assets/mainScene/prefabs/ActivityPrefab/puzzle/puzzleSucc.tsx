/*
 * Lays out the puzzle's result dialog: the time in large type, a record tag, two best times and
 * the rank. closable is false, and the closing hint stands at y -270, 40 below the dialog's lower
 * edge.
 */
import { color, Dialog, font, Image, Tag, Text } from '@kit';
import { puzzleSucc } from '@/modes/challenge/jigsaw/puzzleSucc';

/**
 * A caption and its value on one line. The caption runs from x -190 to 10 and the value from 10 to
 * 190, so they meet without overlapping.
 */
const time = (name: string, lan: string, y: number) => (
  <node y={y}>
    <Text lan={lan} size={font.body} tint={color.soft} align="left" x={-190} width={200} />
    <Text name={name} size={font.head} bold align="right" x={190} width={180} />
  </node>
);

export default (
  <Dialog title="puzzle_done" width={560} height={460} closable={false} is={puzzleSucc}>
    <Image path="kit/glow" tint={{ ...color.gold, a: 110 }} width={420} height={200} y={76} />
    <Text name="_labTime" size={54} bold tint={color.gold} y={84} width={420} />
    <Tag name="_newRecord" lan="puzzle_record" tint={color.gold} width={110} y={32} />
    {time('_labOwnBest', 'puzzle_ownBest', -28)}
    {time('_labBest', 'puzzle_allBest', -74)}
    <Text lan="puzzle_rank" size={font.body} tint={color.soft} align="left" x={-190} y={-120} width={200} />
    <Text name="_labRank" size={font.head} bold align="right" x={190} y={-120} width={180} />
    <Text name="_noRank" lan="puzzle_noRank" size={font.body} align="right" x={190} y={-120} width={180} />
    <Text lan="getItems_close" size={font.small} tint={color.soft} y={-270} />
  </Dialog>
);
