import { EventKeyEnum as Event, eventOf } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { DizaView } from '@/ui/screens/DizaView';
import { useTabs } from '@/ui/widgets/tabs';
import './guildWarClearItemPrefab';
import type { GuildWarMapCell } from './warPoints';
import { askEntrustedTeams, askOwnTeams, type GuildWarTeamSlot, isAvailable, sortTeams } from './warTeams';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildWarTeamPrefab: guildWarTeamPrefab;
  }
}

/** The teams that can be sent to a point: the player's own, and for commanders those that members have entrusted. */
@component('guildWarTeamPrefab')
export class guildWarTeamPrefab extends DizaView<GuildWarMapCell> {
  private isCommanding = false;
  /** Null as long as they aren't known. */
  private slots: GuildWarTeamSlot[] | null = null;

  override start(): void {
    for (const event of [Event.GUILD_WAR_UPDATE, Event.GUILD_WAR_TEAMS]) Invoke.Event.on(event, this.showTeams, this);
    // Several changes may come at once.
    Invoke.Event.on(Event.GUILD_UPDATE_FLAG, () => this.scheduleOnce(this.follow), this);
    Invoke.Event.on(eventOf.closeUI('embattle'), this.updateUI, this);
    onUserChange(this, ['combat'], this.updateUI);
    useTabs(this.$ui._tabs, '_myTeam', (name) => {
      this.isCommanding = name === '_commandTeam';
      this.slots = null;
      this.updateUI();
    });
  }

  /** Members entrust their teams at any time; the player's own ones only look different then. */
  private follow(): void {
    if (this.isCommanding) this.updateUI();
    else this.showTeams();
  }

  protected show(): void {
    this.showTeams();
    const ask = this.isCommanding ? askEntrustedTeams : askOwnTeams;
    ask(this, (slots) => {
      this.slots = sortTeams(slots);
      this.showTeams();
    });
  }

  private showTeams(): void {
    const { _commandTeam, _scrollview, _teamNum, _tipLayer } = this.$ui;
    _commandTeam.active = Invoke.guildData.getGuildWarIsCommander();
    _scrollview.$ScrollViewE.setScrollviewDatas(this.slots, this.data);
    _teamNum.active = this.slots !== null;
    const available = this.slots?.filter((slot) => isAvailable(slot, this.data!)) ?? [];
    _teamNum.$i18nLabel.init('7_guild95', [available.length]);
    _tipLayer.active = this.isCommanding && this.slots?.length === 0;
  }
}
