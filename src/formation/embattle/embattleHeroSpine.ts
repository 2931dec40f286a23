import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { FigureView } from '@/units/cells/FigureView';
import { showLevel } from '@/units/cells/showLevel';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import type { SlotInfo } from './embattlePos';

/** Where the level is, seen from the feet. */
const BELOW = -36;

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
  private plates!: Node;

  /** Before the start. The level goes to `plates`, so that no figure in front hides it. */
  setHeroData(info: EmbattleHeroInfo, slot: SlotInfo, plates: Node): void {
    this.info = info;
    this.slot = slot;
    this.plates = plates;
  }

  /** The unit has changed since. */
  follow(info: EmbattleHeroInfo): void {
    const isSameFigure = figureOf(info) === figureOf(this.info);
    this.info = info;
    if (!this.isStarted) return;
    if (!isSameFigure) this.loadFigure(figureOf(info), info.model_scale || 1);
    showLevel(this.$ui._labLv, info);
  }

  start(): void {
    const { info, slot } = this;
    const { _showSpine, _plate, _imgRace, _imgBg1, _imgBg2, _labLv } = this.$ui;
    this.playAnimation('idle', true);
    if (slot.teamId !== 1) _showSpine.setScale(-1, 1, 1);
    this.loadFigure(figureOf(info), info.model_scale || 1);
    _plate.setParent(this.plates);
    this.lateUpdate();
    Invoke.Loader.loadSpriteFrame(`$bundleBattle/raceMin/${info.race}`, _imgRace.$Sprite);
    _imgBg1.active = slot.teamId === 1;
    _imgBg2.active = slot.teamId !== 1;
    showLevel(_labLv, info);
  }

  /** The level stays at the unit's feet, also while the unit is dragged. */
  lateUpdate(): void {
    const { node } = this;
    const { _plate } = this.$ui;
    const scale = node.scaleX * node.parent!.scaleX;
    _plate.setScale(scale, scale, scale);
    _plate.worldPosition = node.toWorld({ x: 0, y: BELOW });
  }

  onDestroy(): void {
    this.$ui._plate.destroy();
  }
}

const figureOf = ({ skin, spine }: EmbattleHeroInfo): string => String(skin || spine);
