/*
 * Shows the reward bands of one tier, switching between those for guilds and those for their
 * members. The tier comes in as the popup's data, while the chosen tab is kept in a field that
 * show reads.
 */
import { component } from '@/engine';
import '@/rankings/rankSingleReward';
import { PopupView } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { type GuildWarTier, guildWarHelper } from './guildWarHelper';
import { closeWithWar } from './warScreens';

/** What the places of a tier bring, to guilds and to their members. */
@component('guildWarStageRewardPrefab')
export class guildWarStageRewardPrefab extends PopupView<GuildWarTier> {
  private isOfMembers = false;

  override start(): void {
    closeWithWar(this);
    useTabs(this.$ui._tabs, '_guild', (name) => {
      // Set before the redraw, because show picks the bands by it.
      this.isOfMembers = name === '_people';
      this.updateUI();
    });
  }

  protected show({ id, text = '' }: GuildWarTier): void {
    const { _lblTitle, _bands } = this.$ui;
    // The tier's name is itself a text key, hence the tags around it.
    _lblTitle.$i18nLabel.init('7_guild74', [`<LAN>${text}</LAN>`]);
    const bands = this.isOfMembers
      ? guildWarHelper.getGuildWarRankPersonalRewardsByRank(id)
      : guildWarHelper.getGuildWarRankRewardsByRank(id);
    _bands.$ScrollViewE.initScrollview(bands, 'rankSingleRewardItem');
  }
}
