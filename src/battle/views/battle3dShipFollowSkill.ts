/*
 * Plays an effect in the 2D layout over a point of the 3D field. Data and start may come in either
 * order; the later one loads the skeleton. The position is worked out again in every update, so
 * the effect keeps up when the camera or the point moves.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { component, type Node } from '@/engine';
import type { OnEnd, OnEvent } from '../play/roles';
import { EFFECT_PATH, SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dShipFollowSkill: battle3dShipFollowSkill;
  }
}

export interface FollowSkill {
  teamId: number;
  /** The point of the field that it stays on. */
  follow3dNode: Node;
  spineName: string;
  animName: string;
  cbEvent?: OnEvent | null;
  cbEnd?: OnEnd | null;
}

/** An effect of the 2D layout that goes out from the model of a ship, and is gone at its end. */
@component('battle3dShipFollowSkill')
export class battle3dShipFollowSkill extends SpineView {
  protected readonly logName = 'battle3dShipFollowSkill';
  private camera3d: Node | null = null;
  private data: FollowSkill | null = null;

  protected get owner(): string {
    return `spinePath=${EFFECT_PATH}${this.data?.spineName}`;
  }

  setData(camera3d: Node, data: FollowSkill): void {
    this.camera3d = camera3d;
    this.data = data;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  update(): void {
    this.updateNode2dFollowNode3d();
  }

  @isComponentValid()
  updateUI(): void {
    if (!this.data) return;
    // Side 2 looks the other way, so its effect is mirrored.
    if (this.data.teamId === 2) this.$ui._spine.setScale(-1, 1, 1);
    this.updateNode2dFollowNode3d();
    this.loadSkillsSpine(this.data);
  }

  private updateNode2dFollowNode3d(): void {
    const { _spine } = this.$ui;
    const point = this.data?.follow3dNode;
    // Once the camera or the point is gone, the effect stays where it was last and plays on to its
    // end.
    if (this.camera3d?.isValid && point?.isValid) {
      _spine.position = this.camera3d.$Camera.worldToNode(point.worldPosition, _spine.parent!);
    }
  }

  private loadSkillsSpine({ spineName, animName, cbEvent, cbEnd }: FollowSkill): void {
    this.loadSpine(EFFECT_PATH + spineName, () => {
      this.begin({
        animName,
        loop: false,
        cbEvent: (entry, event) => {
          this.logEvent(animName, event);
          cbEvent?.(entry, event);
        },
        // `entry` is missing if the skeleton lacks the animation: `begin` then calls this at once,
        // so the node still goes and the caller still hears of the end.
        cbEnd: (entry) => {
          this.node.destroy();
          cbEnd?.(entry);
        },
      });
    });
  }
}
