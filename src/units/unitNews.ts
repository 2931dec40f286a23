import { EventKeyEnum } from '@/core/EventKeyEnum';
import '@/core/EventManager';
import { follow } from '@/core/redrawing';
import { Invoke } from '@/core/services';
import type { Component, Listener } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import '@/units/data/heroData';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** Stand for a unit's key in news: whichever the list of units has selected, or no other than now. */
export const [SELECTED, UNCHANGED] = ['-1', '-2'];

/**
 * Hears events whose first value says what they are about:
 *
 *     hear(EventKeyEnum.VARKONUPDATE, this, { updateHeroData: () => this.updateUI() });
 */
export function hear(event: EventKeyEnum, owner: object, news: Readonly<Record<string, Listener>>): void {
  Invoke.Event.on(event, (what: string, ...values: unknown[]) => news[what]?.(...values), owner);
}

/**
 * A unit as it is now; one that is gone stays as it was. Each push may change it and each login replaces it, so that whoever
 * shows a unit asks for it at each drawing and each touch:
 *
 *     private get unit(): HeroRecord { return unitNow(this.shown); }
 */
export const unitNow = (shown: HeroRecord): HeroRecord =>
  Invoke.heroData.getDataByIdAlias(shown.idAlias, true) ?? shown;

/** What a panel shows that was handed a unit's key: that one, or else its own as it is now. */
export const unitToShow = (idAlias: string, shown: HeroRecord | null): HeroRecord | null =>
  Invoke.heroData.getDataByIdAlias(idAlias) ?? (shown && Invoke.heroData.getDataByIdAlias(shown.idAlias)) ?? shown;

/** Something about units has changed that their screens show. */
export const tellUnits = (what: string, ...values: unknown[]): void =>
  Invoke.Event.emit(EventKeyEnum.VARKONUPDATE, what, ...values);

// What strengthens all units comes from anywhere.
Invoke.Event.on(EventKeyEnum.UPDATEALLHEROATTR, () => tellUnits('updateHeroData'));

// What was done to a unit when its answer got lost.
Invoke.Event.on(PlayerEvent.missed, () => tellUnits('updateHeroData'));

/** The unit has changed: the list of units shows it anew, and selects it unless another page lies over that list. */
export const unitChanged = (idAlias: string): void => tellUnits('updateDataSelectHeroScollView', idAlias);

/** Much of it comes at once, and one look at it is enough. */
function soon<T extends Component>(screen: T, redraw: (this: T) => void): () => void {
  const act = (): void => follow(() => redraw.call(screen));
  return () => {
    screen.unschedule(act);
    screen.scheduleOnce(act);
  };
}

const NEWS = [EventKeyEnum.change_bag_heroList, EventKeyEnum.UPDATESINGLEHEROATTR, EventKeyEnum.UPDATEALLHEROATTR];

/** Has a screen follow whatever happens to units, also through what the player does beside it. */
export function whenUnitsChange<T extends Component>(screen: T, redraw: (this: T) => void): void {
  const redrawSoon = soon(screen, redraw);
  for (const event of NEWS) Invoke.Event.on(event, redrawSoon, screen);
}

/** The same for units that come or go. */
export function whenUnitsComeOrGo<T extends Component>(screen: T, redraw: (this: T) => void): void {
  const redrawSoon = soon(screen, redraw);
  const owned = (): string => Object.keys(Invoke.bagData.getBagData().heroMap ?? {}).join();
  let known = owned();
  const compare = (): void => {
    const before = known;
    known = owned();
    if (known !== before) redrawSoon();
  };
  Invoke.Event.on(EventKeyEnum.change_bag_heroList, compare, screen);
}
