import { strFromU8, strToU8, unzipSync, zipSync } from 'fflate';
import type { BattleInfo } from '@/battle/BattleInfo';

/** From 3 to 16 KB each. The server forgets the oldest ones. */
const KEPT = 10_000;

const videos = new Map<string, Uint8Array>();

/** Of battles that lists name. They call them by the id that comes back; nobody can ask for others. */
export function keepVideo(report: BattleInfo): string {
  const uuid = report.result.at(-1)!.uuid!;
  videos.set(uuid, zipSync({ [`${uuid}.json`]: strToU8(JSON.stringify(report)) }, { level: 1 }));
  for (const oldest of videos.keys()) if (videos.size > KEPT) videos.delete(oldest);
  return uuid;
}

/** None once it is forgotten. */
export function reportBy(uuid: string): BattleInfo | undefined {
  const video = videos.get(uuid);
  return video && JSON.parse(strFromU8(unzipSync(video)[`${uuid}.json`]));
}

/** The archive with a report; those of battles between servers lie in folders of their own. */
export function videoAt(path: string): Uint8Array | null {
  const uuid = /^\/battle(?:Record(?:\/\d+\/\d+)?)?\/([\w-]+)\.bin$/.exec(path)?.[1] ?? '';
  return videos.get(uuid) ?? null;
}
