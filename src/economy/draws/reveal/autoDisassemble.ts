import { Invoke } from '@/core/services';
import '@/units/growth/substitutes';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { isAutoDisassembling } from '@/units/assembly/autoDisassembling';
import { restrictionOf, wouldBeMissed } from '@/units/growth/materials';

const HIGHEST_STAR = 2;

/** Takes the spare copies of common units apart as soon as they are drawn, if the player has chosen so. */
export function autoDisassemble(rewards: readonly ItemAmount[]): void {
  if (!isAutoDisassembling()) return;
  const heroIds = sparesOf(rewards);
  if (heroIds.length === 0) return;
  Invoke.Net.request<{ rewards: ItemAmount[] }>(
    'game.assemblyCenterHandler.resolveHero',
    { heroIds },
    ({ code, result }) => {
      if (code === 200) getItems.show({ getItemList: result?.rewards });
    },
  );
}

/** The keys of the units, those with the lowest ids first, and no more than may be taken apart at once. */
export function sparesOf(rewards: readonly ItemAmount[]): string[] {
  const limit = Invoke.Config.getRowAttr('massProduceConfig', 'id', 'extract_limit', 'name', true)?.[0];
  return [...new Set(rewards.map(({ id }) => id))]
    .sort((a, b) => a - b)
    .flatMap((id) => Invoke.heroData.getDatasById(id))
    .filter((unit) => unit.star <= HIGHEST_STAR && !restrictionOf(unit) && !wouldBeMissed(unit))
    .map(({ idAlias }) => idAlias)
    .slice(0, Number(limit ?? Number.POSITIVE_INFINITY));
}
