import { AppConst } from '@/core/AppConst';
import { attempt } from '../attempt';

/** What a publisher wants to hear of a role. */
export interface RoleReports {
  /** The player has logged in. */
  enterGame?(): void;
  levelUp?(): void;
  vipUp?(): void;
}

type Platforms = readonly string[] | (() => boolean);

const publishers: { platforms: Platforms; reports: RoleReports }[] = [];

/**
 * Each publisher's bridge names its platforms and says how it reports there:
 *
 *     reportRoles(['gp-vorla2'], { levelUp: () => VLASDKHelper.setGameRoleInfo() });
 */
export function reportRoles(platforms: Platforms, reports: RoleReports): void {
  publishers.push({ platforms, reports });
}

/** Sends one report through the bridge of this build, if a publisher is behind it. */
export function reportRole(what: keyof RoleReports): void {
  if (!AppConst.APP_PLATFORM_SDK) return;
  for (const { platforms, reports } of publishers) {
    const isHere = typeof platforms === 'function' ? platforms() : platforms.includes(AppConst.PLATFORM_NAME);
    if (isHere) attempt(`role report ${what}`, () => reports[what]?.());
  }
}
