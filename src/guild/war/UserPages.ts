import { Component, component, ScrollEvent } from '@/engine';
import { guildWarHelper, type UserBaseData, WAR_SCENE } from './guildWarHelper';

const PAGE = 10;

type Show<T> = (shown: readonly (T & { user: UserBaseData })[]) => void;

/**
 * Fills a long list of what players do with who they are, ten rows at a time; the next ones come when the list is pulled
 * beyond its end.
 *
 *     pageUsers(this.$ui._list, records, (shown) => this.$ui._list.$ScrollViewE.setScrollviewDatas(shown));
 */
export function pageUsers<T extends { userId: number }>(
  { node }: Component,
  entries: readonly T[],
  show: Show<T>,
): void {
  (node.getComponent(UserPages) ?? node.addComponent(UserPages)).begin(entries, show as Show<{ userId: number }>);
}

@component('UserPages')
class UserPages extends Component {
  private entries: readonly { userId: number }[] = [];
  private shown: { userId: number; user: UserBaseData }[] = [];
  private show: Show<{ userId: number }> = () => {};
  /** How many of the entries were answered. */
  private known = 0;
  private isAsking = false;

  onLoad(): void {
    this.node.on(ScrollEvent.BounceBottom, this.load, this);
  }

  begin(entries: readonly { userId: number }[], show: Show<{ userId: number }>): void {
    Object.assign(this, { entries, show, shown: [], known: 0, isAsking: false });
    show([]);
    this.load();
  }

  private load(): void {
    const { entries } = this;
    const page = entries.slice(this.known, this.known + PAGE);
    if (page.length === 0 || this.isAsking) return;
    this.isAsking = true;
    // The list may have begun anew meanwhile.
    const isWanted = (): boolean => this.isValid && this.entries === entries;
    guildWarHelper.getUserBaseDataList(
      { userIdArr: page.map(({ userId }) => userId), scene: WAR_SCENE },
      ({ result }) => isWanted() && this.take(page, result?.userBaseDataArr ?? []),
      () => {
        // Another pull asks for it again.
        if (isWanted()) this.isAsking = false;
      },
    );
  }

  private take(page: readonly { userId: number }[], users: readonly UserBaseData[]): void {
    this.isAsking = false;
    this.known += page.length;
    for (const [i, entry] of page.entries()) {
      const user = users[i];
      if (user?.userId === entry.userId) this.shown.push({ ...entry, user });
    }
    this.show([...this.shown]);
  }
}
