/*
 * Lays out a dialog for choosing how many sweeps to spend on each boss. Each row of the list has a
 * counter with minus and plus buttons, handled by the row's own class, and the total price stands
 * above the confirm button.
 */
import { color, Dialog, Frame, font, IconButton, ItemList, List, NeedNum, Text, TextButton } from '@kit';
import { pveMagicianTrialSweep, pveMagicianTrialSweepItem } from '@/modes/pve/magician_trial/pveMagicianTrialSweep';

const ROW = { width: 700, height: 92 } as const;
const left = -ROW.width / 2;

/**
 * The buttons stand 60 to either side of the counter at 240. With widths of 46 and 60 that leaves
 * gaps of 7, so a wider counter would run under them.
 */
const Boss = (
  <Frame name="pveMagicianTrialSweepItem" look="row" {...ROW} is={pveMagicianTrialSweepItem}>
    <Text name="_labName" lan="" bold align="left" x={left + 24} width={230} />
    <ItemList name="_rewards" columns={2} lines={1} size={72} x={20} />
    <IconButton name="_btn_val_sub" icon="iconMinus" width={46} height={46} x={180} />
    <Text name="_labSweep" bold x={240} width={60} />
    <IconButton name="_btn_val_add" icon="iconPlus" width={46} height={46} x={300} />
  </Frame>
);

export default (
  <Dialog title="trial_sweep" width={780} height={600} is={pveMagicianTrialSweep}>
    <Text lan="trial_sweepHint" size={font.small} tint={color.soft} y={222} width={600} />
    <List name="_rows" width={ROW.width} height={370} y={16} space={ROW.height + 8} cell={Boss} />
    <NeedNum x={136} y={-196} />
    <TextButton name="_btnL" lan="3_common1" x={-130} y={-246} />
    <TextButton name="_btnR" lan="anni_sweep" kind="main" x={130} y={-246} />
  </Dialog>
);
