import { hex, type Node } from '@/engine';
import { showChosen } from '@/ui/widgets/tabs';

const SELECTED = { text: hex('#ffffff'), outline: hex('#78a308') };
const OTHER = { text: hex('#b9df1b'), outline: hex('#454443') };

/** Shows whether a tab of the trade is selected. */
export function showBtnBg(tab: Node, isSelected: boolean): void {
  showChosen(tab, isSelected);
  const label = tab.getChildByName('lab')!;
  const { text, outline } = isSelected ? SELECTED : OTHER;
  label.$Label.color = text;
  if (label.$LabelOutline) label.$LabelOutline.color = outline;
}
