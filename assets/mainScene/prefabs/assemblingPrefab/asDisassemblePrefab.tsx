/*
 * Lays out the side panel for taking units apart: a line about the selection, the list of what is
 * refunded, an automatic option and two buttons. `_labEmpty` sits in the middle of the list, for
 * when there is nothing to show.
 */
import { CheckBox, color, Frame, font, ItemList, Text, TextButton } from '@kit';
import { Button } from '@/engine';
import { asDisassemblePrefab } from '@/units/assembly/asDisassemblePrefab';

/**
 * The text of the checkbox carries a `Button` of its own, so the words can be tapped as well as
 * the small box.
 */
export default (
  <Frame look="panel" width={400} height={600} is={asDisassemblePrefab}>
    <Text lan="assembly_refund" size={font.head} bold tint={color.gold} y={264} width={360} />
    <Text name="_lableSel" lan="" tint={color.soft} y={226} width={360} />
    <ItemList name="_scrollviewLeft" columns={4} lines={3} size={84} y={62} />
    <Text name="_labEmpty" lan="assembly_none" tint={color.soft} y={62} width={340} />
    <CheckBox name="_toggle" x={-168} y={-146}>
      <Text lan="assembly_auto" size={font.small} align="left" x={28} width={320} height={64}>
        <Button />
      </Text>
    </CheckBox>
    <TextButton name="_upLevel" lan="assembly_oneKey" width={174} x={-94} y={-236} />
    <TextButton name="_upOneLevel" lan="assembly_resolve" kind="main" width={174} x={94} y={-236} />
  </Frame>
);
