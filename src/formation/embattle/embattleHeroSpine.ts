import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { FigureView } from '@/units/cells/FigureView';
import { showLevel } from '@/units/cells/showLevel';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import type { SlotInfo } from './embattlePos';

declare module '@/engine/core/node' {
  interface Node {
    readonly $embattleHeroSpine: embattleHeroSpine;
  }
}

/** The figure of a unit that stands on a slot, or is on its way to one. */
@component('embattleHeroSpine')
export class embattleHeroSpine extends FigureView {
  private info!: EmbattleHeroInfo;
  private slot!: SlotInfo;

  /** Before the start. */
  setHeroData(info: EmbattleHeroInfo, slot: SlotInfo): void {
    this.info = info;
    this.slot = slot;
  }

  start(): void {
    const { info, slot } = this;
    const { _showSpine, _imgRace, _imgBg1, _imgBg2, _labLv } = this.$ui;
    this.playAnimation('idle', true);
    if (slot.teamId !== 1) _showSpine.setScale(-1, 1, 1);
    this.loadFigure(String(info.skin || info.spine), info.model_scale || 1);
    Invoke.Loader.loadSpriteFrame(`$bundleBattle/raceMin/${info.race}`, _imgRace.$Sprite);
    _imgBg1.active = slot.teamId === 1;
    _imgBg2.active = slot.teamId !== 1;
    showLevel(_labLv, info);
  }
}
