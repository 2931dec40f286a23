import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { getOpenServerDay } from '@/net/openServer';
import type { Progress } from './unlockConditions';
import './userData';

declare module '@/core/EventManager' {
  /** At login the player hears of nothing that opens. */
  interface EventArgs extends Record<ProgressEvent, [silent?: boolean]> {}
}

const STARS = Array.from({ length: 25 }, (_, i) => i + 1);

/** The kinds of progress that a condition may name, none of it made yet. */
export const noProgress = (): Progress => ({
  chapters: [0, 0],
  change_chapters: [0],
  workshop: [0],
  level: [0],
  create_role: [0],
  life_tree_level: [0],
  virtualDrill: [0],
  vip: [0],
  open_server_day: [0],
  fb_cracks: [0, 0],
  guild_level: [0],
  reinforce: [0],
  fix_time: [0, 0, 0],
  exploitLv: [0],
  fort_floor_solo: [0, 0],
  Captain_Skill_Unlock: [0],
  ...Object.fromEntries(STARS.map((star) => [`hero_star_${star}`, [0]])),
});

/** The events that tell of progress; at login they are all raised, so that everything is read anew. */
export const PROGRESS_EVENTS = [
  Event.progress_principal_line_level,
  Event.progress_workshop_level,
  Event.progress_user_level,
  Event.progress_register_day,
  Event.progress_life_tree_level,
  Event.progress_virtual_drill_level,
  Event.progress_vip_level,
  Event.progress_open_server_day,
  Event.progress_fb_cracks,
  Event.progress_guild_level,
  Event.progress_reinforce,
  Event.progress_meritorious_level,
  Event.progress_fortFloorSolo_level,
  Event.progress_hero_star_n,
  Event.progress_guide_unlock,
] as const;

export type ProgressEvent = (typeof PROGRESS_EVENTS)[number];
type ReadProgress = () => Progress;

const sources = new Map<ProgressEvent, ReadProgress[]>();

/**
 * Says where a kind of progress is read, when its event tells that it has changed:
 *
 *     unlockProgress(EventKeyEnum.progress_workshop_level, () => ({ workshop: [workshopHelper.getWorkShopInfo().level] }));
 */
export function unlockProgress(event: ProgressEvent, read: ReadProgress): void {
  sources.set(event, [...(sources.get(event) ?? []), read]);
}

export const sourcesOf = (event: ProgressEvent): readonly ReadProgress[] => sources.get(event) ?? [];

unlockProgress(Event.progress_user_level, () => ({ level: [Invoke.userData.getLevel()] }));
unlockProgress(Event.progress_register_day, () => ({ create_role: [Invoke.userData.getCreateUserDays()] }));
unlockProgress(Event.progress_vip_level, () => ({ vip: [Invoke.userData.getVip().vip] }));
unlockProgress(Event.progress_open_server_day, () => {
  const now = Invoke.userData.getServerMoment();
  return {
    open_server_day: [getOpenServerDay(Invoke.userData.getGameId())],
    fix_time: [now.year(), now.month() + 1, now.date()],
  };
});
unlockProgress(Event.progress_reinforce, () => ({
  reinforce: [Object.keys(Invoke.bagData.getBagData().reinforceMap ?? {}).length],
}));
unlockProgress(Event.progress_meritorious_level, () => ({
  exploitLv: [Invoke.userData.getUserInfo().meritoriousData?.level ?? 0],
}));
/** For each star the units that have at least as many; stars that no unit reaches are left out. */
unlockProgress(Event.progress_hero_star_n, () => {
  const counts: number[] = [];
  for (const { star } of Object.values(Invoke.bagData.getBagData().heroMap ?? {}))
    counts[star] = (counts[star] ?? 0) + 1;
  const progress: Record<string, number[]> = {};
  let reached = 0;
  for (const star of STARS.toReversed()) {
    reached += counts[star] ?? 0;
    if (reached > 0) progress[`hero_star_${star}`] = [reached];
  }
  return progress;
});
