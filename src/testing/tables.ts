import { strToU8, zipSync } from 'fflate';
import { ConfigManager } from '@/core/ConfigManager';

/** Loads a few configuration rows, as the archive would bring them: `useTables({ playerlv: [{ lv: 1, expmax: 100 }] })`. */
export function useTables(tables: Record<string, readonly object[]>): void {
  const json = Object.entries(tables).map(([name, rows]) => {
    const head = [...new Set(rows.flatMap((row) => Object.keys(row)))];
    return [name, { head, data: rows.map((row) => head.map((column) => row[column as never])) }];
  });
  const file = strToU8(JSON.stringify(Object.fromEntries(json)));
  // The present may be a test's own, and too long ago for an archive.
  ConfigManager.getInstance().useArchive(zipSync({ 'clientCfg.json': file }, { mtime: '2024-01-01' }));
}
