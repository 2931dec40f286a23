/*
 * Lays out the confirmation of a reset: the unit before and after, the list of what is returned,
 * and buttons to cancel or confirm. `ResetDialog` leaves title, component and children to the
 * caller, so the star reset shares it with the level reset below. `_labEmpty` lies over the list
 * and starts inactive.
 */
import { color, Dialog, font, Image, ItemIcon, ItemList, Text, TextButton } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { asRePreviewPrefab } from '@/units/assembly/asRePreviewPrefab';
import { RebirthPrice } from '../heroAltar/rebirthPrice';

/** The look of a `ResetPreview`. */
export const ResetDialog = ({ title, children, is }: NodeProps & { title: string }): Piece => (
  <Dialog title={title} width={680} height={560} is={is}>
    <ItemIcon name="_before" size={96} x={-110} y={142} />
    <Image path="kit/iconNext" tint={color.accent} width={44} height={44} y={142} />
    <ItemIcon name="_after" size={96} x={110} y={142} />
    <Text lan="heroAltar_returns" size={font.small} bold tint={color.gold} y={72} width={400} />
    <ItemList name="_scrollview" columns={6} lines={2} size={84} y={-34} />
    <Text name="_labEmpty" lan="heroAltar_nothing" tint={color.soft} y={-34} width={420} active={false} />
    {children}
    <TextButton name="_cancel" lan="3_common1" width={190} x={-110} y={-226} />
    <TextButton name="_qure" lan="3_common2" kind="main" width={190} x={110} y={-226} />
  </Dialog>
);

/**
 * The level reset adds a tip and a price as children. At y -156 and -180 they fill the strip
 * between the list and the buttons at -226.
 */
export default (
  <ResetDialog title="assembly_resetLevel" is={asRePreviewPrefab}>
    <Text name="_labTip" lan="" size={font.small} tint={color.soft} y={-156} width={600} />
    <RebirthPrice y={-180} />
  </ResetDialog>
);
