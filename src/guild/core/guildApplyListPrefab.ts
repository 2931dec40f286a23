import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './guildApplyListItemPrefab';
import { guildHelper } from './guildHelper';

/** Everybody who wants to join the guild. */
@component('guildApplyListPrefab')
export class guildApplyListPrefab extends Popup {
  start(): void {
    // Several changes may come at once.
    Invoke.Event.on(Event.GUILD_UPDATE_FLAG, () => this.scheduleOnce(this.updateUI), this);
    this.setData();
  }

  protected updateUI(): void {
    this.setData(true);
  }

  /** Asks for the applications; a refresh keeps the place in the list. */
  setData(isRefresh = false): void {
    const { guildId } = Invoke.guildData.getData() ?? {};
    if (!guildId) return;
    guildHelper.getGuildApplyList({ guildId }, ({ result }) => {
      if (!this.isValid || !result) return;
      Invoke.guildData.setApplicationRed(false);
      const { _applicants, _labEmpty } = this.$ui;
      const applicants = Object.values(result.applyMap ?? {});
      _applicants.$ScrollViewE.setScrollviewDatas(applicants);
      if (!isRefresh) _applicants.$ScrollViewE.refreshScrollview();
      _labEmpty.active = applicants.length === 0;
    });
  }
}
