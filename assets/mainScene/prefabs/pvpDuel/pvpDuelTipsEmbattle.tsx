/*
 * A short notice about the missing line-up, with one button labelled for the line-up;
 * `pvpDuelTipsEmbattle` runs it.
 */
import { Dialog, Text, TextButton } from '@kit';
import { pvpDuelTipsEmbattle } from '@/modes/duel/duelTips';

export default (
  <Dialog title="pvpHub_duel" width={620} height={340} is={pvpDuelTipsEmbattle}>
    <Text lan="duel_lineUpMissing" y={30} width={540} />
    <TextButton name="_btnRight" lan="arena_lineUp" kind="main" width={220} y={-90} />
  </Dialog>
);
