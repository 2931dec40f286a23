/*
 * Plays one-shot skill effects from a flat ship on a skeleton that stays hidden between them.
 * `init` keeps the ship and its callback, and `updateUI` sets scale and side and then reports
 * ready, whichever of `init` and `start` comes first. Each effect is loaded by name, shown,
 * played, and hidden again at its end.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { Done, OnEnd, OnEvent } from '../play/roles';
import type { ShipLook } from './battleSpineShip';
import { AIM, EFFECT_PATH, SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dShipSkill: battle3dShipSkill;
  }
}

/** The effects that go out from a flat ship. It is seen only while one plays. */
@component('battle3dShipSkill')
export class battle3dShipSkill extends SpineView {
  data: ShipLook | null = null;
  protected readonly logName = 'battle3dShipSkill';
  private cbLoadSucc: Done | null = null;

  protected get owner(): string {
    return `techId=${this.data?.techId}`;
  }

  /** It is ready as soon as it has started. */
  init(data: ShipLook, ready: Done): void {
    this.data = data;
    this.cbLoadSucc = ready;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.$ui._spine.active = false;
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    const { SCALE_TO_3D: scale } = FormationCfg;
    const { _spine } = this.$ui;
    this.node.setScale(scale, scale, scale);
    // The absolute value keeps side 2 mirrored when this runs again: 1 becomes -1, and -1 stays
    // -1.
    if (this.data?.teamId === 2) _spine.scaleX = -Math.abs(_spine.scaleX);
    // Taken out before the call, so that a second update does not report ready twice.
    const ready = this.cbLoadSucc;
    this.cbLoadSucc = null;
    ready?.();
  }

  @isComponentValid()
  playSpineAnimation(
    spineName: string,
    animName: string,
    loop: boolean,
    cbEvent?: OnEvent | null,
    cbEnd?: OnEnd | null,
  ): void {
    this.loadSpine(EFFECT_PATH + spineName, () => {
      this.$ui._spine.active = true;
      this._playAnimation(animName, loop, cbEvent, cbEnd);
    });
  }

  @isComponentValid()
  private _playAnimation(animName: string, loop: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void {
    this.skeleton.setEmptyAnimation(AIM);
    this.begin({
      animName,
      loop,
      cbEvent: (entry, event) => {
        this.logEvent(animName, event);
        cbEvent?.(entry, event);
      },
      cbEnd: (entry) => {
        // Hidden before the caller is told, so that an effect shown from within `cbEnd` is not
        // hidden afterwards.
        this.$ui._spine.active = false;
        cbEnd?.(entry);
      },
    });
  }
}
