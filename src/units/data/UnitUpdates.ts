import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager, type PlainEvent } from '@/core/EventManager';
import { forgetShared } from './bonusSources';
import type { HeroRecord } from './HeroRecord';

/** So many units are reckoned at once after a change for all, the others one by one. */
const AT_ONCE = 20;
const AT_ONCE_BY_LEVEL = 30;
const PAUSE = 100;
/** Changes that come together are reckoned together. */
const FRAME = 16;

/**
 * Which units are to be reckoned anew, and when: as soon as somebody looks at them, at the latest with the next frame. A
 * change for all units takes longer; the strongest come first, and whichever is looked for by its key.
 */
export class UnitUpdates {
  private readonly changed = new Set<string>();
  private haveAllChanged = false;
  private nextFrame: ReturnType<typeof setTimeout> | undefined;
  private readonly waiting = new Set<string>();
  /** What others have yet to hear. */
  private news: PlainEvent | undefined;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly units: () => Record<string, HeroRecord>,
    /** Tells whether the unit's combat is another than before. */
    private readonly reckon: (unit: HeroRecord) => boolean,
  ) {}

  /** These units have changed. */
  note(keys: readonly string[]): void {
    for (const key of keys) this.changed.add(key);
    if (keys.length) this.nextFrame ??= setTimeout(() => this.announce(), FRAME);
  }

  /** Something has changed that may add to all units. */
  noteAll(): void {
    forgetShared();
    this.haveAllChanged = true;
    this.nextFrame ??= setTimeout(() => this.announce(), FRAME);
  }

  /** Reckons what has changed; of what has changed for all, the strongest units. */
  catchUp(): void {
    if (!this.haveAllChanged && !this.changed.size) return;
    const keys = [...this.changed];
    const isForAll = this.haveAllChanged;
    // What adds to units may look at units, too.
    this.changed.clear();
    this.haveAllChanged = false;
    if (isForAll) this.beginAll();
    for (const key of keys) if (!isForAll || this.waiting.has(key)) this.take(key);
  }

  /** Reckons this unit now, though others wait longer. */
  prefer(key: string): void {
    this.catchUp();
    if (this.waiting.has(key)) this.take(key);
  }

  /** Reckons the strongest units, or with `isByLevel` those of the highest level, and then the others. */
  beginAll(isByLevel = false): void {
    forgetShared();
    const all = Object.values(this.units());
    const units = isByLevel
      ? orderBy(all, [(unit) => Math.max(unit.level, unit.syncLevel), 'star'], ['desc', 'desc'])
      : orderBy(all, [({ combat = 0 }) => combat], ['desc']);
    const count = isByLevel ? AT_ONCE_BY_LEVEL : AT_ONCE;
    for (const { idAlias } of units.slice(0, count)) this.take(idAlias);
    if (this.news) this.news = EventKeyEnum.UPDATEALLHEROATTR;
    // Who waits already keeps its place, however often something changes.
    for (const { idAlias } of units.slice(count)) this.waiting.add(idAlias);
    clearInterval(this.timer);
    if (this.waiting.size) this.timer = setInterval(() => this.next(), PAUSE);
  }

  /** Forgets what there was to do. */
  stop(): void {
    clearTimeout(this.nextFrame);
    clearInterval(this.timer);
    this.nextFrame = undefined;
    this.haveAllChanged = false;
    this.news = undefined;
    this.changed.clear();
    this.waiting.clear();
  }

  private take(key: string): void {
    this.waiting.delete(key);
    const unit = this.units()[key];
    if (unit && this.reckon(unit)) this.news ??= EventKeyEnum.UPDATESINGLEHEROATTR;
  }

  private next(): void {
    const [first] = this.waiting;
    if (first) this.take(first);
    if (this.waiting.size) return;
    clearInterval(this.timer);
    this.tell();
  }

  private announce(): void {
    this.nextFrame = undefined;
    this.catchUp();
    this.tell();
  }

  /** Screens show it, and the server is told what the units are worth. */
  private tell(): void {
    if (this.news) EventManager.Event.emit(this.news);
    this.news = undefined;
  }
}
