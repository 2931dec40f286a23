import type { DeepPartial, Feature } from './feature';
import type { BagData } from './player';

type Material = readonly [id: number, color: number, img: string, cn: string, en: string, owned: number];

/**
 * Materials that a feature brings along: their rows of table `item`, their names, and what the sample player owns.
 * `obtain` are ways to more of them, rows of table `jump`, beside those of whoever says that he has some (`givenAt`).
 */
export function materials(
  text: readonly [cn: string, en: string],
  rows: readonly Material[],
  obtain: readonly number[] = [],
): Required<Pick<Feature, 'tables' | 'texts'>> & { bag: DeepPartial<BagData> } {
  return {
    tables: {
      item: rows.map(([id, color, img]) => ({
        id,
        name: `item_${id}`,
        text: `item_${id}_text`,
        img,
        itemType: 1,
        color,
        useType: 0,
        bagType: 4,
        maxLimit: 0,
        obtain: [...obtain],
        sales: [],
      })),
    },
    texts: Object.fromEntries(
      rows.flatMap(([id, , , cn, en]) => [
        [`item_${id}`, [cn, en]],
        [`item_${id}_text`, text],
      ]),
    ),
    bag: { propMap: Object.fromEntries(rows.map(([id, , , , , num]) => [id, { id, idAlias: String(id), num }])) },
  };
}
