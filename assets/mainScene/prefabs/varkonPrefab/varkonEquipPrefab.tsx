/*
 * Lists the equipment a unit can wear in one slot, with a text for when there is none. `EquipRow`
 * serves as cell and as a separate prefab.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { varkonEquipItem } from '@/units/gear/worn/varkonEquipItem';
import { varkonEquipPrefab } from '@/units/gear/worn/varkonEquipPrefab';

/**
 * Four rows at a step of 116 take 3 × 116 + 108 = 456, the list's height.
 */
const ROW = { width: 700, height: 108 };
/**
 * `as const` keeps `align` the literal 'left' instead of a plain string.
 */
const line = { align: 'left', x: -234, width: 420 } as const;

/**
 * Wear and take off share one place, so a row should show just one.
 */
export const EquipRow = (): Piece => (
  <Frame name="varkonEquipItem" look="row" {...ROW} is={varkonEquipItem}>
    <ItemIcon size={88} x={-294} />
    <Text name="_txt_name" lan="" size={font.body} bold {...line} y={30} />
    <Text name="_txt_atr" size={font.small} tint={color.soft} {...line} y={0} />
    <Text name="_txt_atr2" size={font.small} tint={color.good} {...line} y={-28} />
    <TextButton name="_btn_wear" lan="chip_wear" kind="main" width={124} height={48} x={270} />
    <TextButton name="_btn_unwear" lan="varkon_takeOff" width={124} height={48} x={270} />
  </Frame>
);

export default (
  <Dialog title="varkon_chooseEquip" width={780} height={580} stays is={varkonEquipPrefab}>
    <List name="_scrollview" width={700} height={456} y={-34} space={116} cell={<EquipRow />} />
    <Text name="_labEmpty" lan="varkon_noEquip" size={font.head} tint={color.soft} />
  </Dialog>
);
