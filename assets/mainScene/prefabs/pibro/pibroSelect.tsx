/*
 * Lays out the dialog for choosing a pibro, with a row of filter tabs above a grid of five
 * columns. Each card is itself a button and carries the marks for its possible states.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, List, Row, Tab, Tag, Text } from '@kit';
import { Button, part, ToggleGroup } from '@/engine';
import { pibroSelect } from '@/fleet/pibro/pibroSelect';
import { pibroSelectItem } from '@/fleet/pibro/pibroSelectItem';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/**
 * Five cards take 750 of the list's 830.
 */
const CELL = { width: 150, height: 190 };
/**
 * The position names the tab, so _toggle1 stands for all and _toggle2 for color4; an entry added
 * in the middle would shift the later ones.
 */
const FILTERS = ['pibro_all', 'pibro_color4', 'pibro_color5', 'pibro_color6', 'pibro_color7'];

/**
 * The order of children decides what the dark mask dims: the large icon, the name and _txt_noGet
 * lie beneath it, while the mounted mark, the small icon and the new tag stay bright. _txt_noGet
 * and _txt_equiped overlap at y -72, so a card should show at most one.
 */
const robot = (
  <Frame name="pibroSelectItem" look="panel" {...CELL} is={pibroSelectItem}>
    {[part(Button), part(ButtonScaler)]}
    <ItemIcon name="_itemIconPrefab_pibro" size={104} y={24} />
    <Text name="_txt_roleName" lan="" size={font.small} bold y={-44} width={136} />
    <Text name="_txt_noGet" lan="4_wish116" size={font.small} tint={color.soft} y={-72} width={136} />
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 110 }} width={142} height={182} />
    <Text name="_txt_equiped" lan="pibro_mounted" size={font.tiny} tint={color.good} x={-18} y={-72} width={90} />
    <ItemIcon size={36} x={50} y={-73} />
    <Tag name="_img_new" lan="hero_new" tint={color.gold} width={52} height={22} x={-44} y={84} />
    <node name="_red" {...CELL}>
      {part(Reminder)}
    </node>
  </Frame>
);

export default (
  <Dialog title="pibro_title" width={920} height={620} is={pibroSelect}>
    <Row gap={10} y={204}>
      <ToggleGroup />
      {FILTERS.map((lan, i) => (
        <Tab name={`_toggle${i + 1}`} lan={lan} width={140} height={46} />
      ))}
    </Row>
    <List name="_scrollview" width={830} height={440} y={-56} space={CELL.height + 14} columns={5} cell={robot} />
    <Text name="_labEmpty" lan="pibro_none" tint={color.soft} width={500} />
  </Dialog>
);
