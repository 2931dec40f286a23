import { Invoke } from '@/core/services';
import type { PvpBattleRecord } from './PvpBattleRecord';

/** Gets the battles, or nothing if they couldn't be had. */
export type AskedRecords = (records?: readonly PvpBattleRecord[]) => void;

export function askRecords(route: string, answered: AskedRecords): void {
  Invoke.Net.request<{ list?: PvpBattleRecord[] }>(route, {}, ({ code, result }) =>
    answered(code === 200 ? (result?.list ?? []) : undefined),
  );
}
