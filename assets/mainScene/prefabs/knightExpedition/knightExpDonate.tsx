/*
 * Asks whether to donate an item. The dialog is not closable, so it is answered with one of its
 * two buttons.
 */
import { Dialog, ItemIcon, Text, TextButton } from '@kit';
import { knightExpDonate } from '@/modes/challenge/knight/knightExpDonate';

export default (
  <Dialog title="knight_donation" width={560} height={400} closable={false} is={knightExpDonate}>
    <Text lan="knight_donationHint" y={96} width={480} />
    <ItemIcon y={4} />
    <TextButton name="_btnL" lan="knight_later" x={-120} y={-130} />
    <TextButton name="_btnR" lan="knight_donate" kind="main" x={120} y={-130} />
  </Dialog>
);
