import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { i18nMgr } from '@/core/i18nMgr';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { AttrMap } from '@/units/data/HeroRecord';
import { strengthen } from '@/units/strengthen';
import { addToShip } from '../carrier/core/shipBonuses';
import type { MeritLevelRow, RankRow } from './meritTables';

declare module '@/player/userInfo' {
  interface UserInfo {
    meritoriousData: MeritoriousData;
  }
}

export interface MeritoriousData {
  level?: number;
  /** The steps bought within the level. */
  upNum?: number;
  /** The levels whose honour reward was taken, the latest last. */
  exchangeArr?: number[];
}

type Reply<T = unknown> = (reply: RouteResponse<T>) => void;

/** The red dot waits until so many steps are affordable. */
const STEPS_AT_ONCE = 5;
/** What this level brings is claimed with the captain's title. */
const TITLE_LEVEL = 45;

/** The rules of the merit ranks, and the honours that come with them. */
export class meritoriousHelper {
  static getSerData(): MeritoriousData {
    return Invoke.userData.getUserInfo().meritoriousData ?? {};
  }

  static getLevelRow(): MeritLevelRow | null {
    const { level } = meritoriousHelper.getSerData();
    return level === undefined ? null : Invoke.Config.getRowInfo('meritorious_lev', 'lev', level);
  }

  /** What the merit level gives to the ship, with the steps made since or with others. */
  static getShipAttr(upNum = meritoriousHelper.getSerData().upNum ?? 0): AttrMap {
    const row = meritoriousHelper.getLevelRow();
    if (!row) return {};
    return {
      atk: row.atk + upNum * (row.temporary_atk || 0),
      hp_max: row.hp_max + upNum * (row.temporary_hp_max || 0),
      dam: row.dam,
      hit_magic: row.hit_magic,
    };
  }

  /** 1 when several steps are affordable, also those that reach into the next level. */
  static registerReminder(): number {
    const { level = 0, upNum = 0 } = meritoriousHelper.getSerData();
    const row = Invoke.Config.getRowInfo('meritorious_lev', 'lev', level, true);
    if (!row?.cost?.length || !row.need_num) return 0;
    const here = Math.min(STEPS_AT_ONCE, row.need_num - upNum);
    const next = Invoke.Config.getRowAttr('meritorious_lev', 'lev', level + 1, 'cost', true, true) || [];
    return Number(isAffordable(row.cost, here) && isAffordable(next, STEPS_AT_ONCE - here));
  }

  /** Buys a step. The server tells the new state before it replies. */
  static upLevel(data: object, done: Reply): void {
    strengthen('game.meritoriousHandler.upLevel', data, (reply) => {
      done(reply);
      meritoriousHelper.getHonor();
    });
  }

  // ---- Ranks and honours

  /** The rank of a merit level. */
  static getRank(level: number): RankRow | undefined {
    return ranks().findLast(({ lev }) => lev <= level) ?? ranks()[0];
  }

  static receice(data: { lev: number }, done: Reply<{ rewards: ItemAmount[] }>): void {
    askOr('game.meritoriousHandler.receice', data, done);
  }

  /** Claims the honour of the rank that was reached last. */
  static getHonor(): void {
    const { level = 0, exchangeArr = [] } = meritoriousHelper.getSerData();
    const rank = ranks().findLast(({ lev, reward }) => lev <= level && reward && lev !== TITLE_LEVEL);
    if (rank && !exchangeArr.includes(rank.lev)) {
      meritoriousHelper.receice({ lev: rank.lev }, ({ result }) =>
        getItems.show({ getItemList: result?.rewards ?? [] }),
      );
    }
    if (level === TITLE_LEVEL) ReminderProxy.changeValue(Red.meritoriousPeopleSkill);
  }

  /** The text key by which the player is addressed; nothing before the first title. */
  static getHonors(): string | undefined {
    const { exchangeArr = [] } = meritoriousHelper.getSerData();
    const all = ranks();
    const latest = exchangeArr.findLast((lev) => all.some((rank) => rank.lev === lev));
    const title = all.find(({ lev }) => lev === latest)?.reward?.[0]?.id;
    return (title && Invoke.Config.getRowAttr('honorConfig', 'cost', title, 'call', true)) || undefined;
  }
}

const readRanks = (rows: readonly JsonTableRow<RankRow>[]): readonly RankRow[] => rows.map((row) => row.getInfo());
/** In ascending order of their levels. */
const ranks = (): readonly RankRow[] => Invoke.Config.get('meritorious_reward_pic')?.derive(readRanks) ?? [];

const isAffordable = (cost: readonly ItemAmount[], times: number): boolean =>
  Invoke.Bag.isHaveNeed(cost.map(({ id, num }) => ({ id, num: num * times })));

addToShip(() => meritoriousHelper.getShipAttr());
ReminderProxy.registerCommand(Red.CarrierMeritorious, () => meritoriousHelper.registerReminder());
i18nMgr.honorTitle = meritoriousHelper.getHonors;
