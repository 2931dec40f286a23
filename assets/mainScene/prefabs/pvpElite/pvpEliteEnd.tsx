/*
 * Sums up a finished elite run in a dialog: a line of text and four captioned figures.
 */
import { color, Dialog, font, Text } from '@kit';
import { pvpEliteEnd } from '@/modes/elite/notices';

const FIGURES = [
  ['_labRank', 'elite_endRank'],
  ['_labMatchCount', 'elite_endMatches'],
  ['_labMatchWinCount', 'elite_endWins'],
  ['_labGetCoin', 'elite_endCoins'],
] as const;

/**
 * Rows step down by 50, to y = 40, -10, -60 and -110. Captions end at x = -10 and figures start at
 * 20, so both grow outwards.
 */
export default (
  <Dialog title="elite_endTitle" width={640} height={420} is={pvpEliteEnd}>
    <Text name="_labGetUser" lan="" bold y={96} width={560} />
    {FIGURES.map(([name, lan], i) => (
      <node y={40 - 50 * i}>
        <Text lan={lan} tint={color.soft} align="right" x={-10} width={250} />
        <Text name={name} size={font.head} bold tint={color.gold} align="left" x={20} width={200} />
      </node>
    ))}
  </Dialog>
);
