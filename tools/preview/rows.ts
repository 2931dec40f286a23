import { isEqual, sortBy } from 'es-toolkit';
import { type ItemAmount, joinEqual } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { assets, type Node, Prefab, TouchType } from '@/engine';
import { comeIn, enterCity, find, opened, type Spot, spotsOf, textsOn, touch, tryAll } from './play';
import { itemOn, movedBy } from './received';

/** Rows that show something else than what their button brings, by their looks. */
const OTHERWISE: Record<string, string> = {
  exclusivePrivilegeItem: 'What comes each day.',
  guildWarClearItemPrefab: 'Who fights.',
  pilotgiftItem: 'Two rewards beside two buttons.',
};
/** Rows whose button brings more than stands there. */
const MORE = {
  'It claims all that is due.': `
    activityPassItem chapterCommonRewardPrefabItem contiChargeReward day handbookCollectItemPrefab
    limitWarOrderItem1Prefab limitWarOrderItemPrefab pveForgottenLandStarRewardItem taskDayWeekItem
    upLevelGiftItemPrefab warOrderItemPrefab`,
  'The efficiency of the academy adds to it.': 'militaryCollegeTaskItemPrefab',
  'There is room for the first reward only.': `
    buildTimesRewardsItem recommendedLineupItem waveChallengeTimesRewardsItemPrefab`,
};
const bringsMore = (row: string): boolean => Object.values(MORE).join(' ').split(/\s+/).includes(row);
/** On the button of a dialog that sells. */
const PRICE = /^(￥\d|免费)/;

export async function hasRows(path: string): Promise<boolean> {
  return JSON.stringify((await assets.load(Prefab, path)).data).includes('ScrollViewE');
}

/** Touches the buttons of all rows with items, and tells where others came than those that stand there. */
export async function brokenPromises(path: string): Promise<Record<string, string>> {
  const broken: Record<string, string> = {};
  await tryAll(path, async (screen, spot) => {
    const button = find(screen, spot);
    const row = nameOfRow(button);
    if (!button || !row || row in OTHERWISE || itemOn(button)) return;
    const promised = promisedBy(button);
    if (promised.length === 0) return;
    const { gained, spent } = await movedBy(() => take(screen, spot));
    const shown = promised.filter(({ id }) => !spent.some((price) => price.id === id));
    if (gained.length === 0 || isKept(shown, gained, bringsMore(row))) return;
    broken[spot.name] = `${JSON.stringify(shown)} is shown, ${JSON.stringify(gained)} came.`;
  });
  if (!Invoke.Net.isLogin()) await comeIn();
  return broken;
}

/** Some buttons only open the dialog that sells. */
async function take(screen: Node | null, spot: Spot): Promise<void> {
  const before = opened();
  const asked = await touch(screen, spot);
  const dialog = opened().find((node) => !before.includes(node)) ?? null;
  const price = spotsOf(dialog).find((one) => PRICE.test(textsOn(find(dialog, one)!)[0] ?? ''));
  if (asked.length === 0 && price) await touch(dialog, price);
  await enterCity();
}

/** The name of the look that the row around a node has. */
function nameOfRow(node: Node | null): string | undefined {
  for (let at = node; at; at = at.parent) if (at.isScrollViewECell) return at.children[0]?.name;
  return undefined;
}

/** The items on a button, or else the nearest ones in its row. */
function promisedBy(button: Node): ItemAmount[] {
  for (let at = button; ; at = at.parent!) {
    const items = itemsIn(at);
    if (items.length > 0 || at.isScrollViewECell) return items;
  }
}

/** Without those on other buttons. */
function itemsIn(node: Node): ItemAmount[] {
  if (!node.active || node.opacity === 0) return [];
  const item = itemOn(node);
  if (item) return [item];
  return node.children.flatMap((child) => (itemOn(child) || !child.hasListener(TouchType.End) ? itemsIn(child) : []));
}

function isKept(shown: ItemAmount[], gained: ItemAmount[], mayBringMore: boolean): boolean {
  const [own, came] = [shown, gained].map((items) =>
    sortBy(joinEqual(items), [({ id }) => id]).map(({ id, num }) => ({ id, num })),
  ) as [ItemAmount[], ItemAmount[]];
  if (!mayBringMore) return isEqual(own, came);
  return own.every(({ id, num }) => came.some((item) => item.id === id && item.num >= num));
}
