import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, type SkeletonEvent, type TrackEntry } from '@/engine';
import { showLevel } from '@/hero/cells/showLevel';
import { Diza } from '@/ui/Diza';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import type { SlotInfo } from './embattlePos';

declare module '@/engine/core/node' {
  interface Node {
    readonly $embattleHeroSpine: embattleHeroSpine;
  }
}

interface Animation {
  name: string;
  loop: boolean;
  onEvent?: (entry: TrackEntry, event: SkeletonEvent) => void;
  onEnd?: (entry: TrackEntry) => void;
}

/** The figure of a unit that stands on a slot, or is on its way to one. */
@component('embattleHeroSpine')
export class embattleHeroSpine extends Diza {
  isLoadSpineSkeleton = false;
  private info!: EmbattleHeroInfo;
  private slot!: SlotInfo;
  /** The last animation that was asked for; played once there is a skeleton. */
  private wanted: Animation | null = null;

  /** Before the start. */
  setHeroData(info: EmbattleHeroInfo, slot: SlotInfo): void {
    this.info = info;
    this.slot = slot;
  }

  setScale(scale: number): void {
    this.node.setScale(scale, scale, scale);
  }

  start(): void {
    const { info, slot } = this;
    const { _showSpine, _spine, _imgRace, _imgBg1, _imgBg2, _labLv } = this.$ui;
    this.playAnimation('idle', true);
    if (slot.teamId !== 1) _showSpine.setScale(-1, 1, 1);
    const size = info.model_scale || 1;
    _spine.setScale(size, size, size);
    _spine.active = false;
    const path = `$bundleBattle/spine/heroSpine/${info.skin || info.spine}`;
    Invoke.Loader.loadSpineSkeleton(path, _spine.$Skeleton, () => this.showFigure());
    Invoke.Loader.loadSpriteFrame(`$bundleBattle/raceMin/${info.race}`, _imgRace.$Sprite);
    _imgBg1.active = slot.teamId === 1;
    _imgBg2.active = slot.teamId !== 1;
    showLevel(_labLv, info);
  }

  @isComponentValid()
  private showFigure(): void {
    this.isLoadSpineSkeleton = true;
    this.$ui._spine.active = true;
    if (this.wanted) this.play(this.wanted);
  }

  playAnimation(name: string, loop: boolean, onEvent?: Animation['onEvent'], onEnd?: Animation['onEnd']): void {
    if (!this.node.isValid) return;
    this.wanted = { name, loop, onEvent, onEnd };
    if (this.isLoadSpineSkeleton) this.play(this.wanted);
  }

  private play({ name, loop, onEvent, onEnd }: Animation): void {
    const { $Skeleton } = this.$ui._spine;
    if (!$Skeleton.findAnimation(name)) {
      const { spine } = this.info;
      logger.error(this, `------------embattleHeroSpine findAnimation("${name}") is null (spineBones=${spine})`);
      return;
    }
    const entry = $Skeleton.setAnimation(0, name, loop);
    if (!entry) {
      logger.error(this, `------------embattleHeroSpine entry is null (animName:${name})`);
      return;
    }
    entry.onComplete = () => onEnd?.(entry);
    entry.onEvent = (_entry, event) => {
      logger.log(this, name, event.name, event.stringValue);
      onEvent?.(entry, event);
    };
  }
}
