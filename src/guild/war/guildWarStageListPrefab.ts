/*
 * Lays out the guild tiers on a fixed set of cards, which fade in one after another, and shows how
 * many guilds are in each. Every card gets its tier, its index and the whole list, and so can tell
 * whether it is the last. A tap on a card opens the rewards of its tier.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { type GuildWarTier, guildWarHelper } from './guildWarHelper';
import type { guildWarStageRewardPrefab } from './guildWarStageRewardPrefab';
import { closeWithWar, WAR_FOLDER, WAR_PICTURES } from './warScreens';

/**
 * The number of cards looked up on the screen; tiers beyond it would not be shown.
 */
export const TIERS = 5;

/** The tiers that guilds climb, with how many there are in each. */
@component('guildWarStageListPrefab')
export class guildWarStageListPrefab extends Popup {
  start(): void {
    closeWithWar(this);
    const tiers = guildWarHelper.getGuildWarRankData();
    for (const [i, card] of nodes(this.$ui, '_tier', TIERS).entries()) {
      // With fewer tiers than cards, the spare cards are hidden.
      card.active = i < tiers.length;
      card.getComponent(guildWarStageListItemPrefab)!.setData(tiers[i], i, tiers);
      card.opacity = 0;
      tween(card)
        .delay(0.05 * i)
        .to(0.3, { opacity: 255 })
        .start();
    }
  }
}

@component('guildWarStageListItemPrefab')
export class guildWarStageListItemPrefab extends DizaView<GuildWarTier> {
  protected show({ id, gvg_rank_ico, text = '' }: GuildWarTier): void {
    const { _line, _icon, _stageName, _count } = this.$ui;
    // The line leads to the next card, so the last tier has none: of 5 tiers, index 4.
    _line.active = this.index < this.datas.length - 1;
    Invoke.Loader.loadSpriteFrame(`${WAR_PICTURES}${gvg_rank_ico}`, _icon.$Sprite);
    _stageName.$i18nLabel.init(text);
    // Without war data, or with no entry for this tier, the count is 0.
    _count.$Label.string = `[ ${Invoke.guildData.getGuildWarData()?.danMap?.[id] ?? 0} ]`;
  }

  _onTouchEnd(): void {
    openScreen<guildWarStageRewardPrefab>(`${WAR_FOLDER}guildWarStageRewardPrefab`, 'Canvas', this.data);
  }
}
