/*
 * Lays out a dialog with the buffs of a floor on top, the text for the week in the middle and a
 * row of units at the bottom. pveThunderSpaceBuffPrefab sits on the dialog, and each buff is a
 * list cell with its own component.
 */
import { color, Dialog, Frame, font, ItemList, List, Text } from '@kit';
import { pveThunderSpaceBuffItemPrefab, pveThunderSpaceBuffPrefab } from '@/modes/pve/thunder_space/aboutBoss';

const WIDTH = 600;

const Buff = (
  <Frame name="pveThunderSpaceBuffItemPrefab" look="row" width={WIDTH} height={48} is={pveThunderSpaceBuffItemPrefab}>
    <Text name="_labBuff" lan="" size={font.small} width={WIDTH - 30} />
  </Frame>
);

/**
 * The buff list is 110 high with a step of 54, so two buffs fit and further ones need scrolling.
 */
export default (
  <Dialog title="thunder_buffs" width={700} height={540} is={pveThunderSpaceBuffPrefab}>
    <Text name="_labFloor" lan="" bold tint={color.gold} y={170} width={WIDTH} />
    <List name="_buffs" width={WIDTH} height={110} y={90} space={54} cell={Buff} />
    <Text lan="thunder_week" bold tint={color.gold} y={8} width={WIDTH} />
    <Text name="_labWeek" lan="" size={font.small} y={-26} width={WIDTH} />
    <Text lan="thunder_units" size={font.small} tint={color.soft} y={-86} width={WIDTH} />
    <ItemList name="_units" columns={5} lines={1} size={84} y={-152} />
  </Dialog>
);
