import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import { embattleHero } from './embattleHero';
import { embattleHero_0 } from './embattleHero_0';
import { embattleHero_1 } from './embattleHero_1';

/** A unit as the line-up screen shows it, for the rows of other screens; `clickCallback` hears taps. */
@component('embattleHeroUnity')
export class embattleHeroUnity extends DizaView<EmbattleHeroInfo, { clickCallback?: (idAlias: string) => void }> {
  protected show(info: EmbattleHeroInfo): void {
    const { _embattleHero_0, _embattleHero_1, _embattleHero } = this.$ui;
    _embattleHero_0.getComponent(embattleHero_0)!.setData(info);
    _embattleHero_1.getComponent(embattleHero_1)!.setData(info);
    _embattleHero.getComponent(embattleHero)!.setData(info);
  }

  _onBtnTouchEnd(): void {
    this.other?.clickCallback?.(this.data!.idAlias);
  }
}
