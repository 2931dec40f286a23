import { hex, type Node } from '@/engine';

const SELECTED = { text: hex('#ffffff'), outline: hex('#78a308') };
const OTHER = { text: hex('#b9df1b'), outline: hex('#454443') };

/** Shows whether a tab of the trade is selected. */
export function showBtnBg(tab: Node, isSelected: boolean): void {
  tab.getChildByName('common_page_green')!.active = isSelected;
  tab.getChildByName('common_page_unsel')!.active = !isSelected;
  const label = tab.getChildByName('lab')!;
  const { text, outline } = isSelected ? SELECTED : OTHER;
  label.$Label.color = text;
  if (label.$LabelOutline) label.$LabelOutline.color = outline;
}
