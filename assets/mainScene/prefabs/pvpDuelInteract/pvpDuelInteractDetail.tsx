/*
 * Lists the duel bets in a dialog, with a text for when there are none. A row shows two mirrored
 * players and, between them, the round, the score, a title, coins and a video button. The row is
 * given to the list as its cell, so `pvpDuelInteractDetailVs` works per row and
 * `pvpDuelInteractDetail` for the dialog.
 */
import { color, Dialog, Frame, font, Head, List, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { pvpDuelInteractDetail, pvpDuelInteractDetailVs } from '@/modes/duel/pvpDuelInteractDetail';

const ROW = { width: 880, height: 120 };

const Player = ({ out }: { out: -1 | 1 }): Piece => {
  // The sides are A and B here, not L and R as on the live page.
  const side = out < 0 ? 'A' : 'B';
  // The texts run inwards from the head: on the left they start at x = -336, on the right they end
  // at 336. `as const` keeps `align` a literal type, since a plain string would not fit a property
  // that takes set words.
  const text = { align: out < 0 ? 'left' : 'right', width: 150 } as const;
  return (
    <>
      <Head name={`_head${side}`} x={out * 386} scaleX={0.8} scaleY={0.8} />
      <Text name={`_labName${side}`} size={font.small} bold {...text} x={out * 336} y={26} />
      <Text
        name={`_support${side}`}
        lan="live_backed"
        size={font.tiny}
        tint={color.accent}
        {...text}
        x={out * 336}
        y={0}
      />
      <Text
        name={`_win${side}`}
        lan="record_won"
        size={font.small}
        bold
        tint={color.good}
        {...text}
        x={out * 336}
        y={-28}
      />
    </>
  );
};

/**
 * `_imgTitle` and `_labTitle` share the spot at x = 30, y = 14, so the text lies on the picture;
 * moving one means moving both.
 */
const Row = (
  <Frame name="pvpDuelInteractDetailVs" look="row" {...ROW} is={pvpDuelInteractDetailVs}>
    <Player out={-1} />
    <Player out={1} />
    <Text name="_labRound" lan="" size={font.tiny} tint={color.soft} y={46} width={240} />
    <Text name="_labScore" size={font.head} bold x={-110} y={12} width={100} />
    <node name="_imgTitle" width={130} height={34} x={30} y={14}>
      <Sprite />
    </node>
    <Text name="_labTitle" lan="" size={font.small} bold x={30} y={14} width={120} />
    <Text name="_labType" lan="" size={font.tiny} tint={color.gold} x={-110} y={-18} width={120} />
    <node name="_icon" width={30} height={30} x={-14} y={-20}>
      <Sprite />
    </node>
    <Text name="_labCoin" bold tint={color.gold} align="left" x={8} y={-20} width={80} />
    <TextButton name="_btnVideo" lan="record_watch" size={font.tiny} width={84} height={36} x={136} y={14} />
  </Frame>
);

/**
 * Rows step by 120 + 8 = 128, taken from `ROW`, so a new row height keeps the gap. `_tip` starts
 * active over the list and has to be hidden when there are rows.
 */
export default (
  <Dialog title="duel_bets" width={960} height={620} is={pvpDuelInteractDetail}>
    <List name="_scrollviewVs" width={ROW.width} height={490} y={-34} space={ROW.height + 8} cell={Row} />
    <Text name="_tip" lan="duel_noBets" tint={color.soft} width={600} />
  </Dialog>
);
