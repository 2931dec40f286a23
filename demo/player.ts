import { createHash } from 'node:crypto';
import { NOT_ENOUGH } from './codes';
import { Deed, tell } from './deeds';
import { type DeepPartial, type Feature, refuse } from './feature';
import { DELETED, merge } from './merge';
import { refreshDay } from './refreshDay';

/** What the server keeps of a player, by the keys of the login data. A feature adds its own records:
 *
 *     declare module '@demo/player' { interface UserData { experimentData: ExperimentRecord } }
 */
export interface PlayerData {
  userData: UserData;
  bagData: BagData;
}

export interface UserData {
  userId: number;
  uid: string;
  nickname: string;
  level: number;
  levelExp: number;
  vip: number;
  [key: string]: unknown;
}

export interface BagData {
  propMap: Record<string, { id: number; idAlias: string; num: number }>;
  [key: string]: unknown;
}

/** A type, as only those can be cells of tables. */
export type ItemAmount = { id: number; num: number };

export const GOLD = 2;
export const DIAMOND = 3;

export const of = (id: number, num: number): ItemAmount => ({ id, num });
export const gold = (num: number): ItemAmount => of(GOLD, num);
export const diamonds = (num: number): ItemAmount => of(DIAMOND, num);

/** One role on one game server. Every change goes to the client at once, before the reply that follows it. */
export class Player {
  readonly userId: number;
  readonly data = {} as PlayerData;
  /** The refresh day on which the player first came. */
  readonly firstDay = refreshDay();
  /** The refresh day that the data are of. */
  day = this.firstDay;
  /** The one that records for a day, week or season are of; `newDay` finds the new ones already. */
  present = this.firstDay;
  /** When the player was last there: what others do meanwhile comes after that. */
  lastThere = Date.now();
  /** Present while the player is connected; what is pushed to an absent player is lost. */
  session?: { push(route: string, body: object): void; kick(): void };

  /** Present while what is gained waits for a mail. */
  private waiting?: ItemAmount[];

  constructor(
    readonly uid: string,
    readonly gameId: string,
    private readonly store: NonNullable<Feature['store']>,
    private readonly single: NonNullable<Feature['single']>,
  ) {
    // The same account keeps its id over restarts: the client stores settings under it.
    this.userId = createHash('md5').update(`${gameId}/${uid}`).digest().readUInt32BE() >>> 4;
  }

  push(route: string, body: object): void {
    this.session?.push(route, body);
  }

  /** Does something now and then until the player leaves, or comes again. */
  whileOnline(ms: number, act: () => void): void {
    const { session } = this;
    const timer = setInterval(() => {
      if (this.session === session) act();
      else clearInterval(timer);
    }, ms);
    timer.unref?.();
  }

  changeUser(delta: DeepPartial<UserData>): void {
    this.push('on_user_change', merge(this.data.userData, delta));
  }

  changeBag(delta: DeepPartial<BagData>): void {
    this.push('on_bag_change', merge(this.data.bagData, delta));
  }

  count(id: number): number {
    return this.data.bagData.propMap[id]?.num ?? 0;
  }

  /** Whether the player has an item that nobody can have twice. */
  has(id: number): boolean {
    const { map, record } = this.single(id) ?? {};
    return map !== undefined && record!.idAlias in (this.data.bagData[map] as object);
  }

  /** Adds items to the bag and hands back what has come, as the replies name it. */
  gain(items: readonly ItemAmount[]): readonly ItemAmount[] {
    if (this.waiting) {
      this.waiting.push(...items);
      return items;
    }
    const come = this.add(items);
    const gold = items.reduce((sum, { id, num }) => (id === GOLD ? sum + num : sum), 0);
    if (gold > 0) tell(this, Deed.gainGold, gold);
    return come;
  }

  /** Hands back what something brings, instead of adding it to the bag. */
  broughtBy(act: () => void): readonly ItemAmount[] {
    const brought: ItemAmount[] = [];
    this.waiting = brought;
    try {
      act();
    } finally {
      this.waiting = undefined;
    }
    return brought;
  }

  /** Takes items from the bag, or refuses the request and takes none. */
  spend(items: readonly ItemAmount[]): void {
    const needed = new Map<number, number>();
    for (const { id, num } of items) needed.set(id, (needed.get(id) ?? 0) + num);
    for (const [id, num] of needed) if (!(num >= 0 && num <= this.count(id))) refuse(NOT_ENOUGH);
    this.add(items.map(({ id, num }) => ({ id, num: -num })));
    const diamonds = needed.get(DIAMOND);
    if (diamonds) tell(this, Deed.spendDiamonds, diamonds);
  }

  private add(items: readonly ItemAmount[]): ItemAmount[] {
    const { bagData } = this.data;
    const delta: { propMap?: Record<string, unknown> } = {};
    const come: ItemAmount[] = [];
    const enter = (item: ItemAmount, change: DeepPartial<BagData>): void => {
      come.push(item);
      merge(delta, merge(bagData, change));
    };
    const count = (item: ItemAmount): void => {
      const { id } = item;
      const num = this.count(id) + item.num;
      enter(item, this.store(this, item) ?? { propMap: { [id]: { id, idAlias: String(id), num } } });
    };
    for (const item of items) {
      const single = this.single(item.id);
      if (!single) {
        count(item);
        continue;
      }
      const { map, record, instead } = single;
      const isFirst = !this.has(item.id);
      if (isFirst) enter({ id: item.id, num: 1 }, { [map]: { [record.idAlias]: record } });
      const others = item.num - Number(isFirst);
      if (others > 0) count({ id: instead.id, num: instead.num * others });
    }
    for (const id of Object.keys(delta.propMap ?? {})) {
      if (this.count(Number(id)) > 0) continue;
      delete bagData.propMap[id];
      delta.propMap![id] = DELETED;
    }
    this.push('on_bag_change', delta);
    return come;
  }
}
