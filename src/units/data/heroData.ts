import '@/core/ConfigManager';
import '@/bag/bagChange';
import { BagStore } from '@/bag/BagStore';
import type { BagRecord } from '@/bag/bagData';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import { onBagData, onLoginData, onPlayerSwitch } from '@/net/loginData';
import { onLoginEnd } from '@/net/loginSteps';
import { PlayerEvent } from '@/net/PlayerEvent';
import '@/player/userData';
import { whenDue } from '@/player/whenDue';
import * as bonuses from '@/units/bonuses';
import { getAttrCombat, mergeAttrAdded } from './attributes';
import { defineAwakening } from './awakening';
import { bonusesOf, bonusParts, scoresOf } from './bonusSources';
import type { AttrMap, HeroRecord, WornPiece } from './HeroRecord';
import { getHeroSyncLevel } from './heroGrowth';
import './playerCombat';
import { rentHeroData } from './rentHeroData';
import { UnitUpdates } from './UnitUpdates';

declare module '@/core/services' {
  interface Services {
    heroData: HeroData;
  }
}

type Bonuses = typeof bonuses;

export interface HeroData extends Bonuses {}

/**
 * The player's units, as `Invoke.heroData`, and what they are worth: `attr` and `combat` of each record follow whatever
 * adds to them (see `bonusSource`). Nobody has to ask for that:
 *
 *     const { attr, combat } = heroData.getDataByIdAlias('h_12')!;
 *
 * Lists of units by star or race hold the stored records: look at them, don't change them.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor brings the bonuses in
export class HeroData extends BagStore<'heroMap'> {
  private readonly updates = new UnitUpdates(
    () => super.getMap(true),
    (unit) => this.reckon(unit),
  );

  constructor() {
    super('heroMap');
    Object.assign(this, bonuses);
  }

  override getMap(live = false): Record<string, HeroRecord> {
    this.updates.catchUp();
    return super.getMap(live);
  }

  /** Also finds the units that the player may try. */
  override getDataByIdAlias(key: string | number, live = false): HeroRecord | null {
    this.updates.prefer(String(key));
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
    this.reckon(unit);
    const map = super.getMap(true);
    if (map[unit.idAlias]) map[unit.idAlias] = unit;
    if (isAnnounced) EventManager.Event.emit(EventKeyEnum.UPDATESINGLEHEROATTR);
    return unit;
  }

  /** Reckons all units anew: the strongest at once, or with `isByLevel` those of the highest level. */
  upateAllHeroAttr(isByLevel = false): void {
    this.updates.beginAll(isByLevel);
    EventManager.Event.emit(EventKeyEnum.UPDATEALLHEROATTR);
  }

  /** Takes note of a change: items add nothing, units and their gear to themselves alone, anything else maybe to all. */
  follow({ propMap, heroMap = {}, equipMap, chipMap, ...others }: Partial<BagRecord>): void {
    this.updates.note(Object.keys(heroMap));
    if (equipMap || chipMap) this.updates.note(this.wearersOf({ ...equipMap, ...chipMap }));
    if (Object.keys(others).length) this.updates.noteAll();
  }

  followAll(): void {
    this.updates.noteAll();
  }

  stop(): void {
    this.updates.stop();
  }

  private wearersOf(gear: object): string[] {
    const isWorn = ({ idAlias }: WornPiece): boolean => idAlias in gear;
    const units = Object.values(super.getMap(true)).filter(({ wearEquipMap, wearChipMap }) =>
      [wearEquipMap, wearChipMap].some((worn) => Object.values(worn ?? {}).some(isWorn)),
    );
    return units.map(({ idAlias }) => idAlias);
  }

  private reckon(unit: HeroRecord): boolean {
    const { combat } = unit;
    unit.attr = this.getHeroAllAttrAdded(unit);
    unit.combat = this.getHeroAttrCombat(unit);
    return unit.combat !== combat;
  }
}

const wornAt = (worn: Record<string, WornPiece> | undefined, position: number | string): WornPiece | null =>
  Object.values(worn ?? {}).find(({ pos }) => pos === Number(position)) ?? null;

/** Servers may leave out that a unit wears nothing. */
function complete({ heroMap = {} }: Partial<BagRecord>): void {
  const units = Invoke.bagData.getBagData().heroMap ?? {};
  for (const unit of Object.keys(heroMap).flatMap((key) => units[key] ?? [])) {
    unit.wearEquipMap ??= {};
    unit.wearChipMap ??= {};
  }
}

provide('heroData', () => new HeroData());
onLoginData('bagData', complete);
onBagData('heroMap', (heroMap) => complete({ heroMap }));
EventManager.Event.on(PlayerEvent.changed, (what) => Invoke.heroData.follow(what));
// Many features add nothing before they are open.
EventManager.Event.on(EventKeyEnum.unlock_cfgids, () => Invoke.heroData.followAll());
onLoginEnd(() => Invoke.heroData.upateAllHeroAttr(true));
// Whoever shows a unit on trial lets it go.
whenDue('rentHeroData', rentHeroData.getEnds, () => EventManager.Event.emit(EventKeyEnum.UPDATEALLHEROATTR));
onPlayerSwitch(() => Invoke.heroData.stop());
