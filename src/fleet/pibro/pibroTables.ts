import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    /** The companion robots, with the highest level, star, step and strength of each. */
    pibro: {
      pibro_id: number;
      name: string;
      color: number;
      score: number;
      attr: readonly AttrMap[];
      lev: number;
      star: number;
      step: number;
      upgrade_lev_max: number;
      /** The parts that it is made of. */
      unlock_cost: readonly ItemAmount[];
      /** What it takes to strengthen it. */
      upgrade_cost: readonly ItemAmount[];
    };
    /** Levels and steps are the same for all robots of a colour; `need` leads to the next one. */
    pibro_lev: { color: number; lev: number; score: number; attr: readonly AttrMap[]; need: readonly ItemAmount[] };
    pibro_star: {
      pibro_id: number;
      lev: number;
      score: number;
      skill: number;
      attr: readonly AttrMap[];
      need: readonly ItemAmount[];
    };
    /** Each step raises what levels and stars give, in ten-thousandths. */
    pibro_step: { color: number; lev: number; score: number; percent: number; need: readonly ItemAmount[] };
    pibro_upgrade: { group: number; lev: number; attr: readonly AttrMap[] };
    /** What all groups of a robot together bring from a total level on. */
    pibro_upgrade_resonance: { lev: number; attr: readonly AttrMap[] };
  }
}

type Table = 'pibro_lev' | 'pibro_star' | 'pibro_step' | 'pibro_upgrade';

export const robotRow = (id: number): RowOf<'pibro'> | null => Invoke.Config.getRowInfo('pibro', 'pibro_id', id, true);

const find = <T extends Table>(table: T, key: string, value: number, lev: number): RowOf<T> | null =>
  Invoke.Config.getRow<Table>(table, {
    key: key as 'lev',
    value,
    key2: 'lev',
    value2: lev,
    isAllowRowNull: true,
  })?.getInfo() as RowOf<T> | null;

export const levelRow = (id: number, lev: number) => find('pibro_lev', 'color', robotRow(id)?.color ?? 0, lev);
export const starRow = (id: number, star: number) => find('pibro_star', 'pibro_id', id, star);
export const stepRow = (id: number, step: number) => find('pibro_step', 'color', robotRow(id)?.color ?? 0, step);
export const strengthRow = (group: number, lev: number) => find('pibro_upgrade', 'group', group, lev);
export const resonances = (): RowOf<'pibro_upgrade_resonance'>[] =>
  Invoke.Config.getRowInfos('pibro_upgrade_resonance');
