import { LoaderManager } from '@/core/loader/LoaderManager';
import { Component, component, type Node } from '@/engine';
import { ReminderBadge } from './ReminderBadge';
import { type ReminderProfessionType, ReminderShowType } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';

declare module '@/engine/core/node' {
  interface Node {
    readonly $Reminder: Reminder;
  }
}

const BADGE = 'public/prefabs/ReminderBadge';

/**
 * Shows a red dot at the corner of its node while there is something to do.
 *
 *     this.$ui._btnMail.$Reminder.refreshReminder(ReminderProfessionType.MailUnread);
 *     cell.$Reminder.refreshReminder([Red.TaskById, Red.TaskDay], task.id);
 */
@component('Reminder')
export class Reminder extends Component {
  showType = ReminderShowType.Default;
  private types: readonly ReminderProfessionType[] = [];
  private params: unknown;
  private paramsPerType = false;
  private count = 0;
  /** The refresh of all badges in which this one last counted. */
  private round = 0;
  /** Undefined until it was looked for among the node's children. */
  private badge?: Node | null;
  private isLoading = false;

  /** Follows the types from now on, and no others; with `paramsPerType` each one has its own params. */
  refreshReminder(
    types: ReminderProfessionType | readonly ReminderProfessionType[],
    params?: unknown,
    paramsPerType = false,
  ): void {
    ReminderProxy.removeReminder(this);
    this.types = [types].flat();
    this.params = params;
    this.paramsPerType = paramsPerType;
    if (this.types.length > 0) ReminderProxy.registerReminder(this, this.types, this.onChange);
    this.recount();
  }

  removeReminder(): void {
    ReminderProxy.removeReminder(this);
    this.setRedCount(0);
  }

  /** Shows a count of the screen's own. */
  setRedCount(count: number): void {
    this.count = count;
    this.draw();
  }

  onDestroy(): void {
    ReminderProxy.removeReminder(this);
  }

  /** Several of its types may have changed at once. */
  private readonly onChange = (): void => {
    if (!this.isValid) ReminderProxy.removeReminder(this);
    else if (this.round !== ReminderProxy.round) this.recount();
    this.round = ReminderProxy.round;
  };

  private recount(): void {
    const { types, params, paramsPerType } = this;
    if (!paramsPerType) this.setRedCount(ReminderProxy.getReminderCount(types, params));
    else {
      const each = types.map((type, i) => ReminderProxy.getReminderCount(type, (params as unknown[])[i]));
      this.setRedCount(each.reduce((sum, count) => sum + count, 0));
    }
  }

  private draw(): void {
    const isShown = this.count > 0;
    if (this.badge === undefined) {
      this.badge = [this.node, ...this.node.children].find((node) => node.getComponent(ReminderBadge)) ?? null;
    }
    if (this.badge) {
      this.badge.active = isShown;
      if (isShown) this.badge.getComponent(ReminderBadge)!.setReminder(this.count, this.showType);
    } else if (isShown) this.loadBadge();
  }

  /** Most nodes never need one. */
  private loadBadge(): void {
    if (this.isLoading) return;
    this.isLoading = true;
    LoaderManager.getInstance().loadPrefab(
      BADGE,
      this.node,
      (badge) => {
        this.badge = badge;
        this.draw();
      },
      () => {
        this.isLoading = false;
      },
    );
  }
}
