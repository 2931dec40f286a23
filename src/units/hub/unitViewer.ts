import { Invoke } from '@/core/services';
import { component, DESIGN, engine, type Node, type NodeTouchEvent, view } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import '@/core/loader/LoaderManager';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $unitViewer: unitViewer;
  }
}

const MODELS = '$bundleHero3d/prefabsHero3d/';
const WAITING = 'idle';
/** How far from the middle the unit stands aside, in units of the layout. */
const ASIDE = -236;
/** A drag over the whole unit turns it about once. */
const DEGREES_PER_STEP = 0.8;
/** It looks past the player. */
const FACING = -18;

/** Shows a unit on its stand; a drag turns it. The hub's prefab has it as `UnitViewer`. */
@component('unitViewer')
export class unitViewer extends Diza {
  /** The model that was asked for last. */
  private wanted = '';
  private model: Node | null = null;

  onLoad(): void {
    const { _stand, _touch } = this.$ui;
    const { y } = _stand;
    // The unit is as high as the window has it.
    const fit = (): void => {
      const scale = view.height / DESIGN.height;
      for (const node of [_stand, _touch]) node.setScale(scale, scale, 1);
      _stand.y = y * scale;
    };
    fit();
    engine.events.on('resized', fit, this);
  }

  /** Plays an animation once, such as an entrance, before the unit waits. */
  switch3DHero(id: number, skin = 0, animation = '', done?: () => void): void {
    const path = `${MODELS}${skin || id}`;
    this.wanted = path;
    const show = (model: Node): void => {
      if (!this.isValid || path !== this.wanted) {
        model.destroy();
        return;
      }
      this.model?.destroy();
      this.model = model;
      this.$ui._unit.rotationY = FACING;
      this.enter(animation);
      done?.();
    };
    // Better none than the unit from before.
    const failed = () => this.isValid && path === this.wanted && this.destroy3DHero();
    Invoke.Loader.loadPrefab(path, this.$ui._unit, show, failed);
  }

  destroy3DHero(): void {
    this.wanted = '';
    this.model?.destroy();
    this.model = null;
  }

  playAnim3DHeroToL(seconds: number, factor = 1): void {
    this.moveTo(ASIDE * factor, seconds);
  }

  playAnim3DHeroToR(seconds: number): void {
    this.moveTo(0, seconds);
  }

  private enter(animation: string): void {
    const model = this.model?.$Model;
    if (!model) return;
    const wait = () => model.play(WAITING, { loop: true });
    if (model.clipNames.includes(animation)) model.play(animation, { onEnd: wait });
    else wait();
  }

  /** The stand belongs to the layout, the unit to its own world. */
  private moveTo(x: number, seconds: number): void {
    const { _stand, _unit, _camera, _world } = this.$ui;
    const { $Camera } = _camera;
    const depth = $Camera.depthOf(_unit.worldPosition);
    const there = $Camera.screenToWorld({ x: view.width / 2 + x, y: view.height / 2 }, depth);
    for (const [node, goal] of [
      [_stand, x],
      [_unit, _world.toLocal(there).x],
    ] as const) {
      stopTweens(node);
      tween(node).to(seconds, { x: goal }, 'quadInOut').start();
    }
  }

  _onTouchTouchMove(_: Node, { touch }: NodeTouchEvent): void {
    this.$ui._unit.rotationY += (touch.location.x - touch.previous.x) * DEGREES_PER_STEP;
  }
}
