import { CoinTool } from '@/core/CoinTool';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import './BagManager';
import type { ItemAmount } from './ItemAmount';

const ICONS = '$bundleRes/public/itemIconMin/';
const [ENOUGH, SHORT] = ['#ffffff', '#FF0000'];

/** Writes a price into a rich text whose key has places for the item's icon, a colour, and "needed/owned". */
export function writePrice(label: Node, key: string, { id, num }: ItemAmount, size = 30): void {
  followCounts(label, () => {
    const owned = Invoke.Bag.getPropertyCount(id);
    const amounts = `${CoinTool.carry(num)}/${CoinTool.carry(owned)}`;
    label.$i18nLabel.init(key, [iconTag(id, size), owned >= num ? ENOUGH : SHORT, amounts]);
  });
  loadIcons(label, [id]);
}

/** Writes amounts into a rich text whose key has two places for each, for the item's icon and for how many. */
export function writeAmounts(label: Node, key: string, amounts: readonly ItemAmount[], size = 30): void {
  const words = amounts.flatMap(({ id, num }) => [iconTag(id, size), CoinTool.carry(num)]);
  label.$i18nLabel.init(key, words);
  loadIcons(
    label,
    amounts.map(({ id }) => id),
  );
}

const pictureOf = (id: number): string => `${Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? ''}`;

const iconTag = (id: number, size: number): string =>
  `<img src="${pictureOf(id)}" width=${size} height=${size} align=center offset=0 click="item_info" param="${id}"/>`;

const loadIcons = (label: Node, ids: readonly number[]): void =>
  void Invoke.Loader.loadRichtextImageAtlas(label.$RichText, ICONS, ids.map(pictureOf));
