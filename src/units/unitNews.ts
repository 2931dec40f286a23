import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { ArgsOf } from '@/core/EventManager';
import '@/core/EventManager';
import { follow } from '@/core/redrawing';
import { Invoke } from '@/core/services';
import type { Component, Emitter, Listener } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import '@/units/data/heroData';
import type { HeroRecord } from '@/units/data/HeroRecord';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATE]: UnitNews;
  }
}

/** What the screens of units hear; mostly of one unit, by its key. */
type UnitNews =
  | [
      what:
        | 'getHeroBaseData'
        | 'onToggle1TouchEnd'
        | 'onToggle2TouchEnd'
        | 'onToggle4TouchEnd'
        | 'refreshReminderBtnAwake'
        | 'refreshReminderBtnDevelop'
        | 'refreshReminderBtnHandbookData'
        | 'refreshReminderBtnReform'
        | 'refreshReminderBtnUpStar'
        | 'refreshReminderHandler'
        | 'resumeHeroSkin'
        | 'updateHeroData'
        | 'updateReformSkill'
        | 'updateResetShowUI'
        | 'updateScrollviewMechaRedPoint',
    ]
  | [
      what:
        | 'updateBaseInfo'
        | 'updateDataSelectHeroScollView'
        | 'updateHero3dModel'
        | 'updateHeroDataToHeroStarUp'
        | 'updateHeroLockState'
        | 'updateScrollviewMechaInfo'
        | 'updateSelectHeroScollView'
        | 'updateSkinInfo',
      idAlias: string,
    ]
  | [what: 'isShow3DHeroModel', isShown: boolean];

/** What to do for each kind of news. */
type Reactions<News extends unknown[]> = {
  readonly [What in News[0] & string]?: (...values: ValuesOf<News, What>) => void;
};
type ValuesOf<News, What> = News extends [infer About, ...infer Values] ? (What extends About ? Values : never) : never;

/** Stand for a unit's key in news: whichever the list of units has selected, or no other than now. */
export const [SELECTED, UNCHANGED] = ['-1', '-2'];

/**
 * Hears events whose first value says what they are about:
 *
 *     hear(EventKeyEnum.VARKONUPDATE, this, { updateHeroData: () => this.updateUI() });
 */
export function hear<E extends EventKeyEnum>(event: E, owner: object, news: Reactions<ArgsOf<E>>): void;
export function hear(event: EventKeyEnum, owner: object, news: Readonly<Record<string, Listener | undefined>>): void {
  (Invoke.Event as Emitter).on(event, (what: string, ...values: unknown[]) => news[what]?.(...values), owner);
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
export const tellUnits = (...news: UnitNews): void => Invoke.Event.emit(EventKeyEnum.VARKONUPDATE, ...news);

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
