import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { GuildSummary } from './GuildRecord';
import { GuildSummaryView } from './GuildSummaryView';
import { guildHelper } from './guildHelper';
import type { guildInfoPrefab } from './guildInfoPrefab';

/** A guild to join; a tap on its banner tells more of it. */
@component('guildListItemPrefab')
export class guildListItemPrefab extends GuildSummaryView {
  protected readonly activeText = '11_guild16';
  private hidesApply = false;

  start(): void {
    onUserChange(this, ['level'], this.updateUI);
    super.start();
  }

  /** Lists give the row's place, others whether the guild is only to be looked at. */
  setData(guild: GuildSummary, hidesApply: number | boolean = false): void {
    this.hidesApply = hidesApply === true;
    super.setData(guild);
  }

  protected show(guild: GuildSummary): void {
    super.show(guild);
    const { _btnApply, _labLimit } = this.$ui;
    const { limitLevel = 0 } = guild;
    const isTooLow = limitLevel > 1 && (Invoke.userData.getUserInfo().level ?? 0) < limitLevel;
    _btnApply.active = !this.hidesApply && !isTooLow;
    _labLimit.active = !this.hidesApply && isTooLow;
    if (isTooLow) _labLimit.$i18nLabel.init('4_guild91', [limitLevel]);
  }

  _onBtnApplyTouchEnd(): void {
    const { guildId, userNum = 0, member_max = 0 } = this.data!;
    if (userNum >= member_max) TooltipText.i18nShow('7_guild98');
    else guildHelper.applyGuild({ guildId }, () => TooltipText.i18nShow('4_guild66'));
  }

  _onGuildBannerTouchEnd(): void {
    openScreen<guildInfoPrefab>('mainScene/prefabs/guildPrefab/guildInfoPrefab', 'Canvas', this.data);
  }
}
