import { uniq } from 'es-toolkit';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { Written } from '@/core/written';
import { Component, component, ScrollEvent } from '@/engine';
import { askOr } from '@/net/ask';
import { askUntilKnown } from '@/ui/askUntilKnown';

/** What everybody may know of a player, with the teams for a scene of battles. */
export interface UserBaseData {
  userId: number;
  nickname?: Written;
  flag?: string | number;
  gender?: string;
  headFrame?: string | number;
  level?: number;
  gameId?: number;
  /** The rank as a captain. */
  userStep?: number;
  /** The combat of each team. */
  combatArr?: (number | null)[];
  battleDataArr?: ({
    combat?: number;
    heroDataArr?: ({ heroId: number; star?: number; level?: number } | null)[];
  } | null)[];
}

/** Whose teams are asked for, and what to tell of the players. */
interface UserQuery {
  scene: BATTLE_SCENE;
  defaultScene?: BATTLE_SCENE;
  pickKeyArr?: readonly string[];
}

interface Entry {
  userId: number;
}
type Shown<T> = T & { user: UserBaseData };
type Show<T> = (shown: readonly Shown<T>[]) => void;

const PAGE = 10;

/**
 * Fills a long list of what players do with who they are, ten rows at a time; the next ones come when the list is pulled
 * beyond its end. Entries that `keeps` doesn't want by then are left out. What it shows stays until the answer to a new list
 * is there.
 *
 *     pageUsers(this.$ui._list, records, { scene }, (shown) => this.$ui._list.$ScrollViewE.setScrollviewDatas(shown));
 */
export function pageUsers<T extends Entry>(
  { node }: Component,
  entries: readonly T[],
  query: UserQuery,
  show: Show<T>,
  keeps: (entry: T) => boolean = () => true,
): UserPages {
  const pages = node.getComponent(UserPages) ?? node.addComponent(UserPages);
  pages.begin(entries, query, show as Show<Entry>, keeps as (entry: Entry) => boolean);
  return pages;
}

@component('UserPages')
export class UserPages extends Component {
  private entries: readonly Entry[] = [];
  private query: UserQuery | null = null;
  private shown: Shown<Entry>[] = [];
  private show: Show<Entry> = () => {};
  private keeps: (entry: Entry) => boolean = () => true;
  /** How many of the entries were answered or left out. */
  private known = 0;
  /** As many as were shown come at once, so that the list stays in its place. */
  private page = PAGE;
  private isAsking = false;

  onLoad(): void {
    this.node.on(ScrollEvent.BounceBottom, this.load, this);
  }

  begin(entries: readonly Entry[], query: UserQuery, show: Show<Entry>, keeps: (entry: Entry) => boolean): void {
    const shown = withUsers(
      entries.filter(keeps),
      this.shown.map(({ user }) => user),
    );
    const page = Math.max(PAGE, shown.length);
    this.entries = entries;
    this.query = query;
    this.show = show;
    this.keeps = keeps;
    this.shown = shown;
    this.page = page;
    this.known = 0;
    this.isAsking = false;
    show([...shown]);
    this.load();
  }

  /** Takes out the rows that aren't wanted any more. */
  recheck(): void {
    const left = this.shown.filter(this.keeps);
    if (left.length === this.shown.length) return;
    this.shown = left;
    this.show([...left]);
    if (left.length === 0) this.load();
  }

  private load(): void {
    const { entries } = this;
    const page: Entry[] = [];
    let known = this.known;
    for (; known < entries.length && page.length < this.page; known++) {
      if (this.keeps(entries[known])) page.push(entries[known]);
    }
    if (page.length === 0 || this.isAsking) return;
    this.isAsking = true;
    // The list may have begun anew meanwhile.
    const isWanted = (): boolean => this.entries === entries;
    askUntilKnown(this, (answered) =>
      askOr<{ userBaseDataArr?: UserBaseData[] }>(
        'game.currencyHandler.getUserBaseDataList',
        { userIdArr: uniq(page.map(({ userId }) => userId)), ...this.query },
        ({ result }) => answered() && isWanted() && this.take(page, known, result?.userBaseDataArr ?? []),
        () => {
          // Another pull asks for it again.
          if (isWanted()) this.isAsking = false;
        },
      ),
    );
  }

  private take(page: readonly Entry[], known: number, users: readonly UserBaseData[]): void {
    const shown = [...(this.known ? this.shown : []), ...withUsers(page, users)];
    this.shown = shown;
    this.known = known;
    this.page = PAGE;
    this.isAsking = false;
    this.show([...shown]);
  }
}

function withUsers(entries: readonly Entry[], users: readonly UserBaseData[]): Shown<Entry>[] {
  const byId = new Map(users.map((user) => [user.userId, user]));
  return entries.flatMap((entry) => {
    const user = byId.get(entry.userId);
    return user ? [{ ...entry, user }] : [];
  });
}
