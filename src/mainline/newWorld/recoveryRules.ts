import { orderBy, sumBy } from 'es-toolkit';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { levelOf } from '@/units/data/heroGrowth';
import { restrictionOf } from '@/units/growth/materials';
import { ARENA, QUALIFYING } from '@/units/star/restrictions';
import { recoveryRow } from './newWorldHelper';

declare module '@/core/tables' {
  interface Tables {
    recovery_item: {
      paging: number;
      /** The item, or the star that a unit or robot must have. */
      recovery_id: number;
      hero_id: readonly number[];
      get_exp: number;
      get_item: readonly ItemAmount[];
    };
  }
}

export enum Tab {
  items,
  units,
  robots,
}

/** Something that can be handed in. */
export interface RecoveryEntry {
  id: number;
  hero?: Pick<HeroRecord, 'id' | 'idAlias'> & { fixedStar?: number; star?: number };
  get_item: readonly ItemAmount[];
  get_exp: number;
  num: number;
  select: boolean;
  /** How many the player hands in. */
  buyCount: number;
  /** It stands in a line-up, or the unit is locked or lent. */
  isKept?: boolean;
}

type Row = Pick<RecoveryEntry, 'get_item' | 'get_exp'> & { recovery_id: number; hero_id: readonly number[] };

export function entriesOf(tab: Tab): RecoveryEntry[] {
  const rows = Invoke.Config.get('recovery_item')?.getRowsFromColName('paging', tab + 1) ?? [];
  const entries = rows.map((row) => row.getInfo()).flatMap((row) => READ[tab](row));
  return tab === Tab.units ? sortUnits(entries) : entries;
}

const entry = ({ get_item, get_exp }: Row, more: Partial<RecoveryEntry> & { id: number }): RecoveryEntry => ({
  get_item,
  get_exp,
  num: 1,
  select: false,
  buyCount: 0,
  ...more,
});

const READ: Record<Tab, (row: Row) => RecoveryEntry[]> = {
  [Tab.items](row) {
    const num = Invoke.Bag.getPropertyCount(row.recovery_id);
    return num > 0 ? [entry(row, { id: row.recovery_id, num })] : [];
  },
  [Tab.units](row) {
    const units = Invoke.heroData.getDatas(true).filter(({ id, star }) => star === row.recovery_id && isIn(row, id));
    return units.map((hero) => entry(row, { id: hero.id, hero: { ...hero } }));
  },
  [Tab.robots](row) {
    const robots = Object.entries(Invoke.bagData.getBagData().reinforceMap ?? {});
    const defences = [ARENA, QUALIFYING].flatMap((key) => battleDataHelper.getBattleData(key));
    const teams = [...battleDataHelper.getSaveMainBattleTeamList(), ...defences];
    const serving = teams.flatMap((team) => team?.reinforceIdList ?? []);
    return robots
      .filter(([, { reinforceId, star }]) => star === row.recovery_id && isIn(row, reinforceId))
      .map(([idAlias, { reinforceId: id, star }]) =>
        entry(row, { id, hero: { id, idAlias, fixedStar: star }, isKept: serving.includes(id) }),
      );
  },
};

const isIn = ({ hero_id }: Row, id: number): boolean => (hero_id || []).includes(id);

/** The least developed come first, those that the player keeps last. */
function sortUnits(entries: RecoveryEntry[]): RecoveryEntry[] {
  const members = new Set(battleDataHelper.getSaveMainBattleTeamList().flatMap((team) => team.heroIdAliasList ?? []));
  for (const one of entries) {
    const unit = one.hero as HeroRecord;
    one.isKept = restrictionOf(unit) !== null || members.has(unit.idAlias);
  }
  const levelIn = ({ hero }: RecoveryEntry): number => levelOf(hero as HeroRecord);
  return orderBy(entries, ['isKept', ({ hero }) => hero!.star ?? 0, levelIn, 'id'], ['asc', 'asc', 'asc', 'asc']);
}

/**
 * The names of those robots that were raised or that a team needs, by the keys of all. These are asked about, not kept: the
 * line-up of a war can't be changed at any time.
 */
export function missedAmong(robots: readonly string[]): string[] {
  const { reinforceMap = {} } = Invoke.bagData.getBagData();
  const serving = battleDataHelper.getServingTeams().flatMap((team) => team.reinforceIdList ?? []);
  return robots
    .flatMap((key) => reinforceMap[key] ?? [])
    .filter(({ reinforceId, star, level }) => star > 0 || level > 1 || serving.includes(reinforceId))
    .map(({ reinforceId }) => `<LAN>${Invoke.Bag.GetNameById(reinforceId)}</LAN>`);
}

/** What gets a star is worth more, and something else. */
export const keyOf = ({ id, hero }: RecoveryEntry): string => [id, hero?.idAlias, hero?.fixedStar ?? hero?.star].join();

/** What the chosen things give: the first item of each, and the experience. */
export function gainsOf(chosen: readonly { entry: RecoveryEntry; num: number }[]): {
  items: ItemAmount[];
  exp: number;
} {
  const counts = new Map<number, number>();
  for (const {
    entry: { get_item },
    num,
  } of chosen) {
    const [gift] = get_item;
    if (gift) counts.set(gift.id, (counts.get(gift.id) ?? 0) + gift.num * num);
  }
  return {
    items: [...counts].map(([id, num]) => ({ id, num })),
    exp: sumBy(chosen, ({ entry: { get_exp }, num }) => get_exp * num),
  };
}

/** How far the player is from the next recovery level; without a goal there is none. */
export function recoveryExp(): { level: number; progress: number; goal: number | undefined } {
  const { recoveryLevel: level = 0, recoveryExp: total = 0 } = Invoke.userData.getUserInfo().newWorldData ?? {};
  let reached = 0;
  Invoke.Config.forEachTable('recovery_lv', (row) => {
    if (row.getValFromColName('lv') <= level) reached += row.getValFromColName('exp');
  });
  return { level, progress: total - reached, goal: recoveryRow(level + 1)?.exp };
}
