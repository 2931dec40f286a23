import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import type { CommandRow, KnowledgeRow } from './commandTables';

/** The entries of the study: the knowledge, which strengthens all units, and then the camp of each race. */
export const KNOWLEDGE = 0;
export const CAMPS = [1, 2, 3, 4, 5] as const;
/** What each entry teaches, in the order in which it is raised. */
export const TYPES = [1, 2, 3, 4, 5, 6] as const;

const place = (...keys: unknown[]): string => keys.join('/');

const knowledgeRows = (rows: readonly JsonTableRow<KnowledgeRow>[]) =>
  new Map(rows.map((row) => row.getInfo()).map((row) => [place(row.type, row.lev), row]));
const campRows = (rows: readonly JsonTableRow<CommandRow>[]) =>
  new Map(rows.map((row) => row.getInfo()).map((row) => [place(row.camp, row.type, row.lev), row]));

/** Nothing beyond the last level. The row is the table's own: look at it, don't change it. */
export function campRow(camp: number, type: number, level: number): CommandRow | undefined {
  return Invoke.Config.get('command_upgrade')
    ?.derive(campRows)
    .get(place(camp, type, level));
}

/** The same for any entry. */
export function studyRow(entry: number, type: number, level: number): KnowledgeRow | undefined {
  if (entry !== KNOWLEDGE) return campRow(entry, type, level);
  return Invoke.Config.get('command_knowledge')?.derive(knowledgeRows).get(place(type, level));
}

/** The attribute that a type raises, and its value at a level. */
export function studyAttr(entry: number, type: number, level: number): { key: string; value: number } {
  const key = Object.keys(studyRow(entry, type, 1)?.atr[0] ?? {})[0] ?? '';
  return { key, value: Object.values(studyRow(entry, type, level)?.atr?.[0] ?? {})[0] ?? 0 };
}
