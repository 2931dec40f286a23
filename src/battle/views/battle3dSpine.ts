import { isComponentValid } from '@/core/GameDecorator';
import { component, type Node } from '@/engine';
import type { OnEnd, OnEvent } from '../play/roles';
import { AIM, SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dSpine: battle3dSpine;
  }
}

/** By this its owner finds an effect again. */
export interface EffectSaveInfo {
  buffId: number;
  uniqueId: number;
  res: string;
  type: 'start' | 'run' | 'end';
  loop?: boolean;
  /** How many buffs show the one effect. */
  share?: number;
}

export interface BattleSpineData {
  spinePath: string;
  saveInfo?: EffectSaveInfo;
  /** Called once the skeleton can play, or is known to be missing. */
  cbLoaded?: () => void;
}

/**
 * An effect on the battlefield.
 *
 *     const effect = node.$battle3dSpine;
 *     effect.setData({ spinePath: `${EFFECT_PATH}impact_1` });
 *     effect.playAnimation('skill0', false, null, () => node.destroy());
 */
@component('battle3dSpine')
export class battle3dSpine extends SpineView {
  data: BattleSpineData | null = null;
  protected readonly logName: string = 'battle3dSpine';
  private _facingCameraNode: Node | null = null;

  protected get owner(): string {
    return `spinePath=${this.data?.spinePath}`;
  }

  setData(data: BattleSpineData): void {
    this.data = data;
    if (this.isStarted) this.updateUI();
  }

  getSaveInfo(): EffectSaveInfo | null {
    return this.data?.saveInfo ?? null;
  }

  /** For effects that stand by themselves; those of a unit turn with it. */
  facingCamera(camera: Node): void {
    this._facingCameraNode = camera;
  }

  start(): void {
    this.updateUI();
  }

  update(): void {
    if (this._facingCameraNode?.isValid) this.node.rotation = this._facingCameraNode.rotation;
  }

  @isComponentValid()
  updateUI(): void {
    if (this.data?.spinePath) this.loadSpineSkeleton(this.data.spinePath);
  }

  @isComponentValid()
  loadSpineSkeleton(path: string): void {
    const { _spine } = this.$ui;
    _spine.opacity = 0;
    this.loadSpine(path, () => {
      _spine.opacity = 255;
      const wish = this.waitingPlayAnimInfo;
      if (wish) this.playAnimation(wish.animName, wish.loop, wish.cbEvent, wish.cbEnd);
      this.data?.cbLoaded?.();
    });
  }

  @isComponentValid()
  playAnimation(animName: string, loop: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void {
    if (!this.isLoadSpineSkeleton) {
      this.waitingPlayAnimInfo = { animName, loop, cbEvent, cbEnd };
      return;
    }
    this.skeleton.setEmptyAnimation(AIM);
    const tell: OnEvent = (entry, event) => {
      this.logEvent(animName, event);
      cbEvent?.(entry, event);
    };
    this.begin({ animName, loop, cbEvent: tell, cbEnd });
  }
}
