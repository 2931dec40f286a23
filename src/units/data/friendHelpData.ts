import { orderBy } from 'es-toolkit';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/player/userData';
import type { FriendHelpData, OfferedUnitRecord, RentUnitRecord } from '@/units/data/friendHelpHeroData';
import { friendHelpHeroData } from '@/units/data/friendHelpHeroData';

/** Units below this star are never offered; those from `MASTER` on always are once there are many. */
const LEAST_STAR = 6;
const MASTER = 12;
const OFFERED = 6;

const record = (): FriendHelpData => Invoke.userData.getUserInfo().friendHelpData ?? {};
const setting = (id: string): number => Invoke.Config.getRowAttr('friendHelp', 'id', id, 'value')?.[0] ?? 0;

/** The units that friends lend each other, as the screens show them. */
export class friendHelpData {
  /** The most combat that a borrowed unit may have. */
  static getTopCombat(): number {
    const best = Math.max(0, ...Invoke.heroData.getDatas(true).map(({ combat = 0 }) => combat));
    return (best * setting('strength')) / 100;
  }

  /** Friends' units that the player may borrow, the strongest first. */
  static getMainHeroList(heroId?: number): RentUnitRecord[] {
    const most = friendHelpData.getTopCombat();
    const units = Object.values(record().enableRentHeroMap ?? {}).flatMap((offers) => Object.values(offers));
    return orderBy(
      units.filter((unit) => unit.combat <= most && (!heroId || unit.heroId === heroId)),
      ['combat', 'level', 'star', ({ id = 0 }) => id],
      ['desc', 'desc', 'desc', 'desc'],
    );
  }

  /** The player's own units that can be offered: the best ones. */
  static getLeaseSelectHeroList(): HeroRecord[] {
    const own = Invoke.heroData.getDatas();
    const masters = own.filter(({ star }) => star >= MASTER).length;
    const sorted = orderBy(
      own.filter(({ star }) => star >= LEAST_STAR),
      [({ combat = 0 }) => combat, ({ syncLevel, level }) => syncLevel || level, 'star', 'race', 'id'],
      ['desc', 'desc', 'desc', 'asc', 'asc'],
    );
    const isAll = masters > OFFERED || masters === own.length;
    return sorted.filter(({ star }, i) => i < OFFERED || (isAll && star >= MASTER));
  }

  static isLeasedByIdAlias(userId: number, heroIdAlias: string): boolean {
    return friendHelpHeroData.getFriendHelpHeros().some((unit) => {
      return unit.userId === userId && unit.heroIdAlias === heroIdAlias;
    });
  }

  static getSelfLeasedDataByIdAlias(idAlias: string): OfferedUnitRecord | null {
    return record().heroMap?.[idAlias] ?? null;
  }

  /** 1 while the player offers the unit to friends. */
  static getIsLeasedByIdAlias(idAlias: string): 0 | 1 {
    return friendHelpData.getSelfLeasedDataByIdAlias(idAlias) ? 1 : 0;
  }

  static getLeaseHeroByIndex(index: number): OfferedUnitRecord | null {
    return Object.values(record().heroMap ?? {})[index] ?? null;
  }

  static getSelfLeasedNum(): number {
    return Object.keys(record().heroMap ?? {}).length;
  }

  /** How many friends' units the player has, and may have. */
  static getLeaseNum(): number {
    return friendHelpHeroData.getFriendHelpHeros().length;
  }

  static getLeaseLimitNum(): number {
    return setting('rent_hero_limit');
  }

  /** How often a day a unit is lent. */
  static heroDailyLeaseNum(): number {
    return setting('rented_hero_limit');
  }

  static isAutoLease(): 0 | 1 {
    return record().bAutoRent ?? 0;
  }

  static formatDataForItemIconPrefab({ heroId, level, syncLevel, star }: OfferedUnitRecord): ItemIconOptions {
    return { id: heroId, heroLevel: level, heroSyncLevel: syncLevel, fixedStar: star };
  }
}
