import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { GuildSummaryView } from './GuildSummaryView';
import type { guildInfoPrefab } from './guildInfoPrefab';

/** A guild to look at. */
@component('guildBuildGuildListItemPrefab')
export class guildBuildGuildListItemPrefab extends GuildSummaryView {
  protected readonly activeText = '11_guild18';

  _onBtnInfoTouchEnd(): void {
    openScreen<guildInfoPrefab>('mainScene/prefabs/guildPrefab/guildInfoPrefab', 'Canvas', this.data);
  }
}
