import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
import { sumSpecialBonuses } from '../artifacts/specialSteps';
import type { PilotRecord } from '../pilot/pilotData';
import { ALL_JOBS, getLevelByJob, jobRow } from './relicJobs';
import { type PrivilegeRow, RelicType } from './relicTables';

/** The privileges that count in battles. */
const BATTLE_PRIVILEGES = [3, 4, 5];

const bothKeys = (id: number, star: number) => ({ key: 'id', value: id, key2: 'star', value2: star }) as const;

export const starRow = (id: number, star: number) =>
  Invoke.Config.getRow('pilot_star', { ...bothKeys(id, star), isAllowRowNull: true })?.getInfo() ?? null;

const starOf = ({ id, star = 0 }: PilotRecord) => starRow(id, star);

export const awakenRow = (id: number) => Invoke.Config.getRowInfo('pilot_awaken', 'id', id, true);

export const privilegeRow = (id: number | '' | undefined): PrivilegeRow | null =>
  id ? Invoke.Config.getRowInfo('pilot_privilege', 'id', id) : null;

/** Adds what a relic gives with its star and its awakening, as far as it is for units of the race. */
function addRelic(sum: AttrMap, { id, star = 0, bAwaken }: PilotRecord, race: number | null): void {
  for (const row of [starRow(id, star), bAwaken ? awakenRow(id) : null]) {
    for (const [i, bonus] of (row?.pram || []).entries()) {
      const wanted = race === null ? 0 : (row!.race || [])[i];
      if (!wanted || wanted === race) mergeAttr(sum, bonus);
    }
  }
}

const typeOf = (id: number) => Invoke.Config.getRowAttr('pilot', 'id', id, 'type', true, true);

/** What all relics add to the units of a race that are not for a single unit. */
function ofRace(race: number): AttrMap {
  const sum: AttrMap = {};
  for (const relic of Invoke.pilotData.getDatas(true)) {
    const type = typeOf(relic.id);
    if (type !== RelicType.exclusive) addRelic(sum, relic, type === RelicType.general ? race : null);
  }
  return sum;
}

/** What a unit's own relics add to it. */
function ofUnit(heroId: number): AttrMap {
  const sum: AttrMap = {};
  for (const row of Invoke.Config.get('pilot')?.getRowsFromColName('fetterid', heroId) ?? []) {
    const relic = Invoke.pilotData.getDataByIdAlias(`js_${row.getValFromColName('id')}`, true);
    if (relic && row.getValFromColName('type') === RelicType.exclusive) addRelic(sum, relic, null);
  }
  return sum;
}

/** What relics add to a unit. */
export const getRemainsSpecAdd = ({ id, race }: Pick<HeroRecord, 'id' | 'race'>): AttrMap =>
  toUnitAttr(mergeAttr(ofRace(race), ofUnit(id)));

/** What the levels of all jobs together, and that of its own, add to a unit. */
export function getHeroJobLevAttr({ id }: Pick<HeroRecord, 'id'>): AttrMap {
  const sum: AttrMap = {};
  const job = Invoke.Config.getRowAttr('hero', 'id', id, 'job', true, true);
  for (const type of new Set([ALL_JOBS, job || ALL_JOBS])) {
    for (const bonus of jobRow(type, getLevelByJob(type))?.pram || []) mergeAttr(sum, bonus);
  }
  return toUnitAttr(sum);
}

/** What the privileges of relics change in the battles of a scene. */
export function getSpecialAddBattle(scene: number | string): Record<string, number> {
  const sum: Record<string, number> = {};
  for (const { id, star = 0, bAwaken } of Invoke.pilotData.getDatas(true)) {
    const row = starRow(id, star);
    const ids = [row?.source_type === 1 && row.special_skill_id, bAwaken && awakenRow(id)?.privilege_id];
    for (const privilege of ids.map((one) => privilegeRow(one || undefined))) {
      if (!privilege?.type_item || !BATTLE_PRIVILEGES.includes(privilege.type)) continue;
      const [bonus, where] = privilege.type_item;
      if (Number(where) === Number(scene)) sum[bonus] = (sum[bonus] ?? 0) + privilege.pram1;
    }
  }
  return sum;
}

bonusSource('pilotAttr', () => sumSpecialBonuses(Invoke.pilotData.getDatas(true).map(starOf)), 'all');
bonusSource('pilotAttr', ({ race }) => toUnitAttr(ofRace(race)), 'race');
bonusSource('pilotAttr', ({ id }) => toUnitAttr(ofUnit(id)));
bonusSource('jobLevAttr', getHeroJobLevAttr);
