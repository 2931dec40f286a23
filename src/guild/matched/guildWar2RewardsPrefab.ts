import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { rankBands } from '@/rankings/rankBands';
import '@/rankings/rankSingleReward';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { WarTaskRow } from '../war/WarTaskRow';
import { guildWar2Helper } from './guildWar2Helper';

/** The bands of each tab with places. */
const BANDS: Record<string, string> = { _toggle2: 'guildwar_1', _toggle3: 'guildwar_2' };

/** The tasks of the matched war, and what the places of guilds and players bring. */
@component('guildWar2RewardsPrefab')
export class guildWar2RewardsPrefab extends Popup {
  private tab = '';

  start(): void {
    for (const event of [Event.GUILD_NEW_WAR_CLOSE_TIP, Event.GUILD_NEW_WAR_NEW])
      Invoke.Event.on(event, () => this.node.destroy(), this);
    Invoke.Event.on(Event.notify_updateTaskProgress, this.updateUI, this);
    useTabs(this.$ui._tabs, '_toggle1', (name) => {
      this.tab = name;
      this.updateUI();
      this.$ui._scrollviewRight2.$ScrollViewE.refreshScrollview();
    });
  }

  protected updateUI(): void {
    const { _scrollviewRight, _scrollviewRight2, _tip } = this.$ui;
    const ranking = BANDS[this.tab];
    const list = ranking ? _scrollviewRight2 : _scrollviewRight;
    _scrollviewRight.active = !ranking;
    _scrollviewRight2.active = Boolean(ranking);
    const rows = ranking ? rankBands[ranking]() : guildWar2Helper.getTaskData().arr;
    list.$ScrollViewE.setScrollviewDatas(rows);
    _tip.active = rows.length === 0;
  }
}

@component('guildWar2RewardsItemPrefab')
export class guildWar2RewardsItemPrefab extends WarTaskRow {}
