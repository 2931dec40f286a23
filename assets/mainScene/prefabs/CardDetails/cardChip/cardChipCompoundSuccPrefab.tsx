/*
 * Lays out the result shown when compounding succeeds: the chip's icon with its name below, which
 * stays blank until set.
 */
import { ChipIcon, font, Result, Text } from '@kit';
import { cardChipCompoundSuccPrefab } from '@/units/chips/compound/cardChipCompoundSuccPrefab';

export default (
  <Result title="chip_compoundDone" height={260} is={cardChipCompoundSuccPrefab}>
    <ChipIcon size={140} y={24} />
    <Text name="_labName" lan="" size={font.head} bold y={-84} width={500} />
  </Result>
);
