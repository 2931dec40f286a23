/*
 * Shows who finished the hunt task, with head and name and a button to like.
 */
import { color, Frame, font, Head, Text, TextButton } from '@kit';
import { battleEndHuntTaskEnd } from '@/battle/ui/results/battleEndHuntTaskEnd';

/**
 * The name is held to a width of 200, clear of the button.
 */
export default (
  <Frame look="panel" width={520} height={120} is={battleEndHuntTaskEnd}>
    <Head x={-196} scaleX={0.9} scaleY={0.9} />
    <Text lan="battle_finisher" size={font.small} tint={color.soft} align="left" x={-134} y={22} />
    <Text name="_labNick" size={font.head} bold align="left" width={200} x={-134} y={-12} />
    <TextButton name="_btnLike" lan="battle_like" kind="main" width={130} x={170} />
  </Frame>
);
