import { Invoke } from '@/core/services';
import { hex, type Node } from '@/engine';
import '@/units/bonuses/gear';
import { mergeAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { AttrEntry } from '@/units/gear/equipData';
import '@/player/attrLine';
import { showChipPicture } from './chipIconPrefab';
import './ChipManager';

const attrRow = (chip: number) => Invoke.Config.getRowInfo('tactics_chip_attr', 'id', chip);

/** The power that screens show for a kind of chip. */
export const chipPower = (chip: number): number => attrRow(chip)?.power ?? 0;

/** What a kind of chip gives: amounts first, then rates. */
export function chipAttributes(chip: number): AttrEntry[] {
  const row = attrRow(chip);
  return [row?.attr_fixed, row?.attr_per].flatMap((map) =>
    Object.entries(map || {}).map(([id, value]) => ({ id, value })),
  );
}

/** The same by attribute. */
export function chipAttributeMap(chip: number): AttrMap {
  const row = attrRow(chip);
  const sum: AttrMap = {};
  for (const map of [row?.attr_fixed, row?.attr_per]) mergeAttr(sum, map || {});
  return sum;
}

/** Names a kind of chip in the colour of its quality. */
export function showChipName(label: Node, chip: number): void {
  label.$i18nLabel.init(Invoke.Chip.GetItemText(chip));
  label.$Label.color = hex(Invoke.Chip.GetTacticsChipColor(chip));
}

/** Fills the kit's `ChipHead`. */
export function showChipHead(ui: Readonly<Record<string, Node>>, chip: number, icon: string): void {
  const { _imgBg, _picture, _labName, _labPower, _attrs } = ui as Record<string, Node>;
  const quality = Invoke.Chip.GetQualityByChipId(chip);
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemInfoColorBg/${quality}`, _imgBg.$Sprite);
  showChipPicture(_picture, icon);
  showChipName(_labName, chip);
  _labPower.$Label.string = `${chipPower(chip)}`;
  showAttributes(_attrs, chip);
}

/** Fills the lines below a node with what a kind of chip gives. */
export function showAttributes(lines: Node, chip: number): void {
  const entries = chipAttributes(chip);
  for (const [i, line] of lines.children.entries()) {
    const entry = entries[i];
    line.active = entry !== undefined;
    if (entry) line.$attrLine.setData({ name: entry.id, value: entry.value, sign: '+' });
  }
}
