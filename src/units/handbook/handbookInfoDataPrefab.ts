/*
 * Shows the profile of the unit selected in the hub and opens the introduction or the viewing
 * screen for it. The unit arrives as its heroIndex row, either from the owner of this view or
 * through an 'updatHeroCollect' message. While there is no row, nothing is drawn and both buttons
 * do nothing.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { hear } from '@/units/unitNews';
import '../data/heroData';
import type { heroIntroduction } from '@/social/introduction/heroIntroduction';
import type { HeroIndexRow } from './handbookData';
import type { heroViewingPrefab } from './heroViewingPrefab';
import { showProfile } from './showProfile';

/** What the atlas tells of the unit that the hub shows, and the way to what other players make of it. */
@component('handbookInfoDataPrefab')
export class handbookInfoDataPrefab extends DizaView<{ config: HeroIndexRow | null }> {
  start(): void {
    hear(EventKeyEnum.HANDBOOKPREFAB, this, { updatHeroCollect: (idAlias: string) => this.follow(idAlias) });
    super.start();
  }

  /**
   * The message names a unit the player owns, while the atlas is keyed by kind, so the alias is
   * first turned into an id. An alias that finds no unit leaves the current profile standing.
   */
  private follow(idAlias: string): void {
    const id = Invoke.heroData.getDataByIdAlias(idAlias, true)?.id;
    if (id) this.setData({ config: Invoke.Config.getRowInfo('heroIndex', 'id', id) });
  }

  protected show({ config }: { config: HeroIndexRow | null }): void {
    if (config) showProfile(this.$ui, config.id);
  }

  _onBtnIntroductionTouchEnd(): void {
    const id = this.data?.config?.id;
    if (id)
      openScreen<heroIntroduction>('mainScene/prefabs/heroIntroduction/heroIntroduction', 'TopFullScreen', { id });
  }

  _onBtnViewTouchEnd(): void {
    const id = this.data?.config?.id;
    if (id) openScreen<heroViewingPrefab>('mainScene/prefabs/heroPrefab/heroViewingPrefab', 'Canvas', id);
  }
}
