/*
 * Lays out the waiting panel of the live duel: when it opens, a second time text, a rank text and
 * a button to the ranking. That button is named `_labLookRank`, although it is a `TextButton` and
 * not a label.
 */
import { color, Frame, font, Text, TextButton } from '@kit';
import { pvpDuelInteractWait } from '@/modes/duel/pvpDuelInteractWait';

export default (
  <Frame width={620} height={400} is={pvpDuelInteractWait}>
    <Text lan="duel_opens" size={font.small} tint={color.soft} y={146} width={560} />
    <Text name="_labStartTime" size={font.head} bold y={112} width={560} />
    <Text name="_labTime" lan="" size={font.title} bold tint={color.gold} y={50} width={560} />
    <Text name="_labRank" lan="" y={-30} width={560} />
    <TextButton name="_labLookRank" lan="duel_ranking" width={260} y={-120} />
  </Frame>
);
