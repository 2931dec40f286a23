import { orderBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import { onBagData, onPlayerSwitch } from '@/net/loginData';
import { onLoginEnd } from '@/net/loginSteps';
import { BagStore } from '@/player/bag/BagStore';
import { PlayerEvent } from '@/player/PlayerEvent';
import '@/player/userData';
import { getAttrCombat, mergeAttrAdded } from './attributes';
import { defineAwakening } from './awakening';
import * as bonuses from './bonuses';
import { bonusesOf, bonusParts, forgetShared, scoresOf } from './bonusSources';
import type { AttrMap, HeroRecord, WornPiece } from './HeroRecord';
import { getHeroSyncLevel } from './heroGrowth';
import { rentHeroData } from './rentHeroData';

declare module '@/core/services' {
  interface Services {
    heroData: HeroData;
  }
}

/** So many units are reckoned at once, the others one by one. */
const AT_ONCE = 20;
const AT_ONCE_BY_LEVEL = 30;
const PAUSE = 100;

type Bonuses = typeof bonuses;

export interface HeroData extends Bonuses {}

/**
 * The player's units, as `Invoke.heroData`, and what they are worth: `attr` and `combat` of each record follow whatever
 * adds to them (see `bonusSource`).
 *
 *     const { attr, combat } = heroData.getDataByIdAlias('h_12')!;
 *     EventManager.Event.emit(PlayerEvent.unitBonus);            // something has changed that adds to all units
 *     heroData.updateSingleHeroAttr(unit);                       // or to this one alone
 *
 * Lists of units by star or race hold the stored records: look at them, don't change them.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor brings the bonuses in
export class HeroData extends BagStore<'heroMap'> {
  /** The units that still wait for their turn. */
  private waiting: string[] = [];
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor() {
    super('heroMap');
    Object.assign(this, bonuses);
  }

  /** Also finds the units that the player may try. */
  override getDataByIdAlias(key: string | number, live = false): HeroRecord | null {
    return (
      super.getDataByIdAlias(key, live) ?? rentHeroData.getRentHeros().find(({ idAlias }) => idAlias === key) ?? null
    );
  }

  selectHeros(wanted: Partial<HeroRecord>): HeroRecord[] {
    const fields = Object.entries(wanted) as [keyof HeroRecord, unknown][];
    return this.getDatas(true).filter((unit) => fields.every(([field, value]) => unit[field] === value));
  }

  getDatasByIdAndStar(id: number, star: number): HeroRecord[] {
    return this.selectHeros({ id, star });
  }

  getDatasByCampAndStar(race: number, star: number): HeroRecord[] {
    return this.selectHeros({ race, star });
  }

  getHeroWearEquipInfo(unit: HeroRecord, position: number | string): WornPiece | null {
    return wornAt(unit.wearEquipMap, position);
  }

  getHeroWearChipInfo(unit: HeroRecord, position: number | string): WornPiece | null {
    return wornAt(unit.wearChipMap, position);
  }

  readonly getHeroSyncLevel = getHeroSyncLevel;
  readonly setDefineProperty = defineAwakening;

  /** All attributes of a unit; also of a copy that shows what a change would bring. */
  getHeroAllAttrAdded(unit: HeroRecord): AttrMap {
    if (!unit.is_debug_out_attr) return mergeAttrAdded(...bonusesOf(unit));
    unit.debug_out_attr = bonusParts(unit);
    return mergeAttrAdded(...Object.values(unit.debug_out_attr));
  }

  /** The combat score of a unit with these attributes, its driver and its companion robot. */
  getHeroAttrCombat(unit: HeroRecord): number {
    const heroCombat = getAttrCombat(unit.attr ?? {}, true);
    const others = scoresOf(unit);
    const combat = heroCombat + others.driverCombat + others.pibroCombat;
    if (unit.is_debug_out_combat) unit.debug_out_combat = { heroCombat, ...others, combat };
    return Math.floor(combat);
  }

  /** Reckons one unit anew, from its stored state; without `isAnnounced` from the given record. */
  updateSingleHeroAttr(record: HeroRecord, isAnnounced = true): HeroRecord | undefined {
    const unit = isAnnounced ? this.getMap(true)[record.idAlias] : record;
    if (!unit) return undefined;
    unit.attr = this.getHeroAllAttrAdded(unit);
    unit.combat = this.getHeroAttrCombat(unit);
    this.modifyData(unit);
    if (isAnnounced) EventManager.Event.emit(EventKeyEnum.UPDATESINGLEHEROATTR);
    return unit;
  }

  /** Reckons all units anew: the strongest at once, or with `isByLevel` those of the highest level. */
  upateAllHeroAttr(isByLevel = false): void {
    this.stop();
    forgetShared();
    const units = isByLevel
      ? orderBy(this.getDatas(true), [(unit) => Math.max(unit.level, unit.syncLevel), 'star'], ['desc', 'desc'])
      : orderBy(this.getDatas(true), [({ combat = 0 }) => combat], ['desc']);
    const count = isByLevel ? AT_ONCE_BY_LEVEL : AT_ONCE;
    for (const unit of units.slice(0, count)) this.updateSingleHeroAttr(unit, false);
    this.waiting = units.slice(count).map(({ idAlias }) => idAlias);
    if (this.waiting.length) this.timer = setInterval(() => this.next(), PAUSE);
    EventManager.Event.emit(EventKeyEnum.UPDATEALLHEROATTR);
  }

  /** Reckons the units that the server has changed. */
  follow(keys: readonly string[]): void {
    const units = keys.flatMap((key) => this.getMap(true)[key] ?? []);
    for (const unit of units) this.updateSingleHeroAttr(unit, false);
    if (units.length) EventManager.Event.emit(EventKeyEnum.UPDATESINGLEHEROATTR);
  }

  /** Leaves the units that still wait as they are. */
  stop(): void {
    clearInterval(this.timer);
    this.waiting = [];
  }

  private next(): void {
    const unit = this.getMap(true)[this.waiting.shift()!];
    if (unit) this.updateSingleHeroAttr(unit, false);
    if (this.waiting.length) return;
    this.stop();
    // The server is told what all units together are worth.
    EventManager.Event.emit(EventKeyEnum.UPDATESINGLEHEROATTR);
  }
}

const wornAt = (worn: Record<string, WornPiece> | undefined, position: number | string): WornPiece | null =>
  Object.values(worn ?? {}).find(({ pos }) => pos === Number(position)) ?? null;

provide('heroData', () => new HeroData());
EventManager.Event.on(PlayerEvent.unitBonus, () => Invoke.heroData.upateAllHeroAttr());
onBagData('heroMap', (changed) => Invoke.heroData.follow(Object.keys(changed)));
onLoginEnd(() => Invoke.heroData.upateAllHeroAttr(true));
onPlayerSwitch(() => Invoke.heroData.stop());
