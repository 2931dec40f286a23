/*
 * Shows how many wipe-outs are left and lists the player's own teams, passing 'clear' to each row
 * so that it offers wipe-outs. Count and teams are refreshed separately by the changes that
 * concern them, and start draws both once after registering.
 */
import { eventOf } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { Popup } from '@/ui/screens/Popup';
import './guildWarClearItemPrefab';
import { guildWarHelper } from './guildWarHelper';
import { closeWithWar } from './warScreens';
import { askOwnTeams } from './warTeams';

/** Sends the player's teams on wipe-outs for rewards. */
@component('guildWarClearPrefab')
export class guildWarClearPrefab extends Popup {
  start(): void {
    closeWithWar(this);
    onUserChange(this, ['userGVGData'], this.showCount);
    onUserChange(this, ['combat'], this.showTeams);
    Invoke.Event.on(eventOf.closeUI('embattle'), this.showTeams, this);
    this.updateUI();
  }

  protected updateUI(): void {
    this.showCount();
    this.showTeams();
  }

  private showCount(): void {
    const limit = guildWarHelper.getWipeOutLimit();
    const done = Invoke.userData.getUserInfo().userGVGData?.wipeOutCount ?? 0;
    // Kept from going below 0: with a limit of 4 and 6 done, it shows 0 of 4.
    this.$ui._count.$i18nLabel.init('gvg_wipeOutsLeft', [Math.max(0, limit - done), limit]);
  }

  private showTeams(): void {
    askOwnTeams(this, (slots) => this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(slots, 'clear'));
  }
}
