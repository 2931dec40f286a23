import { EventKeyEnum } from '@/core/EventKeyEnum';
import '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { Listener } from '@/engine';

/** Stand for a unit's key in news: whichever the list of units has selected, or no other than now. */
export const [SELECTED, UNCHANGED] = ['-1', '-2'];

/**
 * Hears events whose first value says what they are about:
 *
 *     hear(EventKeyEnum.VARKONUPDATE, this, { updateBaseInfo: (idAlias: string) => this.setData(idAlias) });
 */
export function hear(event: EventKeyEnum, owner: object, news: Readonly<Record<string, Listener>>): void {
  Invoke.Event.on(event, (what: string, ...values: unknown[]) => news[what]?.(...values), owner);
}

/** Something about units has changed that their screens show. */
export const tellUnits = (what: string, ...values: unknown[]): void =>
  Invoke.Event.emit(EventKeyEnum.VARKONUPDATE, what, ...values);

/** The unit has changed: the list of units shows it anew and selects it, and all open panels follow. */
export const unitChanged = (idAlias: string): void => tellUnits('updateDataSelectHeroScollView', idAlias);
