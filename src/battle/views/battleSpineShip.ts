/*
 * Shows a ship as a flat skeleton that slides into view whenever it acts. `init` has to come
 * first, as it sets side and scale and loads the skeleton that `playAnimation` and
 * `getBoneWorldPosition` work on. When the animation is the one being edited, camera events come
 * from `CameraFrames` instead of the skeleton, and both ways end in the caller's `cbEvent`.
 */
import '@/fleet/carrier/core/carrierTables';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import { BattleData } from '../BattleData';
import { run } from '../play/pace';
import type { Done, OnEnd, OnEvent } from '../play/roles';
import { CameraFrames, isCameraEvent } from './CameraFrames';
import { SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleSpineShip: battleSpineShip;
  }
}

/** A ship of a fight: its side, and what kind it is. */
export interface ShipLook {
  teamId: number;
  techId: number;
}

/** It waits beside the field, and comes so far into view to act. */
const ADVANCE = { x: 430, seconds: 0.4 };

/** The flat picture of a ship: `ship.init({ teamId, techId }, ready)`. */
@component('battleSpineShip')
export class battleSpineShip extends SpineView {
  protected readonly logName = 'battleSpineShip';
  private data: ShipLook | null = null;
  /**
   * The list is read through a function, so that edits made after the ship was built are found.
   */
  private readonly cameraFrames = new CameraFrames(
    this,
    EventKeyEnum.GM_battle_ship_skill_frame,
    () => BattleData.cameraShipFrameCfg,
  );

  protected get owner(): string {
    return `techId=${this.data?.techId}`;
  }

  init(data: ShipLook, ready: Done): void {
    const { SHIP_SCALE_TO_3D: scale } = FormationCfg;
    this.data = data;
    // A negative x scale mirrors side 2.
    this.node.setScale(data.teamId === 2 ? -scale : scale, scale, scale);
    // With `||`, an empty or zero `spine` falls back to the id as well: type 3 without one loads
    // `shipSpine/3`.
    const spine = Invoke.Config.getRowAttr('mothership_tech', 'type', data.techId, 'spine') || data.techId;
    this.loadSpine(`$bundleBattle/spine/shipSpine/${spine}`, ready);
  }

  @isComponentValid()
  playAnimation(animName: string, loop: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void {
    const { _spine } = this.$ui;
    // Back to the start, so that each animation slides the whole way from 0 to 430 and not from
    // where the last one left the ship.
    _spine.x = 0;
    run(tween(_spine).to(ADVANCE.seconds, { x: ADVANCE.x }, 'quadOut'));
    // Settled once here, so that a change in the tool during play does not mix both sources of
    // camera events.
    const isStudied = this.isStudied(animName);
    const entry = this.begin({
      animName,
      loop,
      cbEvent: (playing, event) => {
        if (!isStudied || !isCameraEvent(event.name)) cbEvent?.(playing, event);
      },
      cbEnd: (played) => {
        // Stopped before the caller hears of the end, since `cbEnd` may start the next animation,
        // whose frames would be stopped otherwise.
        this.cameraFrames.stop();
        cbEnd?.(played);
      },
    });
    // Without an entry nothing plays, so there are no frames to follow. The edited moves go
    // straight to `cbEvent`, past the filter above, which would drop them.
    if (entry && isStudied) this.cameraFrames.start(entry, cbEvent);
  }

  /** A developer edits the camera moves of the animation. */
  private isStudied(animName: string): boolean {
    const { useCameraShipEditTool, importCameraShipAni, import3dCameraTechId } = BattleData;
    return useCameraShipEditTool && animName === importCameraShipAni && this.data?.techId === import3dCameraTechId;
  }

  /** Of a bone that it lacks: its middle. */
  getBoneWorldPosition(boneName: string): Vec3 {
    const bone = this.skeleton.findBone(boneName);
    // Measured from the picture, so the result moves along while the ship slides in.
    return this.$ui._spine.toWorld({ x: bone?.worldX ?? 0, y: bone?.worldY ?? 0 });
  }
}
