import { strToU8, zipSync } from 'fflate';
import type { BattleInfo } from '@/battle/BattleInfo';

/** The server forgets the oldest ones. */
const KEPT = 300;

const videos = new Map<string, BattleInfo>();

/** What a battle is called in lists of battles that were fought. */
export const uuidOf = ({ result }: BattleInfo): string => result.at(-1)!.uuid!;

/** Keeps the report of a battle, so that it can be watched by its id. */
export function keepVideo(report: BattleInfo): void {
  videos.set(uuidOf(report), report);
  for (const oldest of videos.keys()) if (videos.size > KEPT) videos.delete(oldest);
}

/** None once it is forgotten. */
export const reportBy = (uuid: string): BattleInfo | undefined => videos.get(uuid);

/** The archive with a report; those of battles between servers lie in folders of their own. */
export function videoAt(path: string): Uint8Array | null {
  const uuid = /^\/battle(?:Record(?:\/\d+\/\d+)?)?\/([\w-]+)\.bin$/.exec(path)?.[1] ?? '';
  const report = videos.get(uuid);
  return report ? zipSync({ [`${uuid}.json`]: strToU8(JSON.stringify(report)) }, { level: 1 }) : null;
}
