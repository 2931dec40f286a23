import { unzipSync } from 'fflate';

/** The text of one entry of a ZIP archive; fails when the archive is damaged or has no such entry. */
export function readZipText(archive: Uint8Array, entry: string): string {
  const bytes = unzipSync(archive, { filter: ({ name }) => name === entry })[entry];
  if (!bytes) throw new Error(`no "${entry}" in the archive`);
  return new TextDecoder().decode(bytes);
}
