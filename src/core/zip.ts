import { type UnzipFileInfo, unzipSync } from 'fflate';

/** The text of one entry of a ZIP archive; fails when the archive is damaged, or has no such entry of at most `limit` bytes. */
export function readZipText(archive: Uint8Array, entry: string, limit = Number.POSITIVE_INFINITY): string {
  const isWanted = ({ name, originalSize }: UnzipFileInfo) => name === entry && originalSize <= limit;
  const bytes = unzipSync(archive, { filter: isWanted })[entry];
  if (!bytes) throw new Error(`no "${entry}" in the archive`);
  return new TextDecoder().decode(bytes);
}
