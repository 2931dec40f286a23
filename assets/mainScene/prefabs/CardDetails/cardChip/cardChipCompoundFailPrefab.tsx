/*
 * Lays out the result shown when compounding chips fails: a line of text above the icon of the
 * item that is passed in.
 */
import { color, font, ItemIcon, Result, Text } from '@kit';
import { cardChipCompoundFailPrefab } from '@/units/chips/compound/cardChipCompoundFailPrefab';

export default (
  <Result title="chip_compoundFailed" height={260} is={cardChipCompoundFailPrefab}>
    <Text lan="chip_compoundRest" size={font.body} tint={color.soft} y={84} width={700} />
    <ItemIcon size={120} y={-14} />
  </Result>
);
