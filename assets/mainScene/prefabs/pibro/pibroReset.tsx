/*
 * Lays out the dialog that confirms a pibro's reset and lists items for it.
 */
import { color, Dialog, font, ItemIcon, ItemList, Text, TextButton } from '@kit';
import { pibroReset } from '@/fleet/pibro/pibroReset';

/**
 * The item list and _labEmpty share the spot at y -40. The label starts inactive, so it has to be
 * switched on when there is nothing to list.
 */
export default (
  <Dialog title="pibro_reset" width={680} height={520} is={pibroReset}>
    <ItemIcon size={96} y={130} />
    <Text lan="pibro_resetText" size={font.small} tint={color.soft} y={58} width={600} />
    <ItemList name="_scrollview" columns={6} lines={1} size={84} y={-40} />
    <Text name="_labEmpty" lan="pibro_nothing" tint={color.soft} y={-40} width={420} active={false} />
    <TextButton name="_cancel" lan="3_common1" width={190} x={-110} y={-196} />
    <TextButton name="_qure" lan="3_common2" kind="main" width={190} x={110} y={-196} />
  </Dialog>
);
