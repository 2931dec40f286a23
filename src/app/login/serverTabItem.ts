/*
 * Draws one group tab and keeps the selected mark in step across the tabs. The selection lives in
 * `bSelect` of the group data, not in the tab. A tap rewrites that flag for every group and then
 * sends the area, upon which each listening tab reads its own flag again.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { TextParams } from '@/core/i18nLabel';
import { component } from '@/engine';
import type { ServerGroup } from '@/net/login/serverListHelper';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ServerTabSelect]: [area: string];
  }
}

/** The tab of one group of game servers. */
@component('serverTabItem')
export class serverTabItem extends DizaView<ServerGroup> {
  start(): void {
    EventManager.Event.on(EventKeyEnum.ServerTabSelect, this.onEventServerTabSelect, this);
    super.start();
  }

  protected show({ area }: ServerGroup): void {
    this.updateSelect();
    const caption = captionOf(area);
    this.$ui._labName.$i18nLabel.init(...caption);
    this.$ui._labNameSelect.$i18nLabel.init(...caption);
  }

  updateSelect(): void {
    const isSelected = Boolean(this.data?.bSelect);
    this.$ui._imgSelect.active = isSelected;
    this.$ui._imgNormal.active = !isSelected;
  }

  onEventServerTabSelect(): void {
    this.updateSelect();
  }

  _onTouchEnd(): void {
    if (!this.data) return;
    // The flags are set before the event because its listeners read them: of four tabs, a tap on
    // index 3 gives false, false, false, true.
    for (const [index, group] of this.datas.entries()) group.bSelect = index === this.index;
    EventManager.Event.emit(EventKeyEnum.ServerTabSelect, this.data.area);
  }
}

/**
 * 'role' and 'recommend' have captions of their own; another area becomes the parameter of a
 * common text, so '1' gives `['3_login8', ['1']]`.
 */
function captionOf(area: string): [key: string, params?: TextParams] {
  if (area === 'role') return ['3_login6'];
  if (area === 'recommend') return ['3_login7'];
  return ['3_login8', [String(area)]];
}
