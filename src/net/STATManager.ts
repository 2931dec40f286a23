/*
 * Gives each listed event a typed function whose call ends in `send`. That method adds the player,
 * the level and the server to the event's own properties and posts the record to
 * `AppConst.STAT_URL`. No state is kept here between calls, so events may be sent in any order.
 */
import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import '@/core/http/HttpHelper';

/** One team of a line-up; 0 stands for what it lacks. */
export interface TeamFacts {
  formation_id: number;
  hero_id_1: number;
  hero_id_2: number;
  hero_id_3: number;
  hero_id_4: number;
  hero_id_5: number;
  hero_id_6: number;
  tech_id: number;
  tactics_type: number;
  reinforce_id_1: number;
  reinforce_id_2: number;
}

/** Posts how battles end to the operator's statistics. What can't be sent is lost. */
export class STATManager {
  static send(event: string, properties: object): void {
    // The login check comes before the user data is read; an empty address counts as switched off.
    if (!AppConst.STAT_IS_USE || !AppConst.STAT_URL || !Invoke.Net.isLogin()) return;
    const { nickname = '', userId, level, vip } = Invoke.userData.getUserInfo();
    const record = {
      event,
      properties,
      server: Invoke.userData.getGameId(),
      name: nickname,
      namid: userId,
      uid: Invoke.userData.getUid(),
      level,
      vip_level: vip,
    };
    if (AppConst.isTest()) logger.out('STATManager', 'STATManager send:', record);
    Invoke.Http.postRequest(AppConst.STAT_URL, record, () => {}, null, undefined, true);
  }

  static readonly battle_team = event<{ scene: number; teams: TeamFacts[]; win: boolean }>('battle_team');
  static readonly fb_cracks_progress = event<{ chapter_id: number; floor: number }>('fb_cracks_progress');
  static readonly fb_fort_progress = event<{ type: number; floor: number; wave: number }>('fb_fort_progress');
  static readonly fb_madestroy_progress = event<{ type: number; floor: number }>('fb_madestroy_progress');
  static readonly fb_virtual_drill_progress = event<{ type: number; floor: number }>('fb_virtual_drill_progress');
}

/**
 * Hoisted, so the static fields above can call it while the class is still being set up;
 * `STATManager.send` is looked up only when an event is sent.
 */
function event<T extends object>(name: string) {
  return (properties: T): void => STATManager.send(name, properties);
}
