import { AmbientLight, DirectionalLight, Group } from 'three';
import { type Light, DirectionalLight as Sun } from '../../space/Light';
import { copyPlace, type Look, pin } from './Place';
import type { WorldScene } from './WorldScene';

const SHADOW_PIXELS = 1024;

/** The graphics library counts the light that a surface sends in all directions together. */
export const FULL = Math.PI;

export class LightView extends Group implements Look {
  private readonly lamp: AmbientLight | DirectionalLight;

  constructor(
    readonly light: Light,
    private readonly world: WorldScene,
  ) {
    super();
    pin(this);
    this.lamp = light instanceof Sun ? new DirectionalLight() : new AmbientLight();
    this.lamp.layers.enableAll();
    this.add(this.lamp);
    if (this.lamp instanceof DirectionalLight) {
      this.lamp.position.set(0, 0, 0);
      this.lamp.target.position.set(0, 0, -1);
      this.add(this.lamp.target);
    }
    world.lights.add(this);
    world.scene.add(this);
  }

  /** Shines from where its node is now. */
  follow(): void {
    const { node } = this.light;
    this.visible = node.activeInHierarchy;
    copyPlace(node, this.matrix);
    this.matrixWorldNeedsUpdate = true;
  }

  refresh(): void {
    const { light, lamp } = this;
    const { r, g, b } = light.color;
    lamp.visible = light.enabled;
    lamp.color.setRGB(r / 255, g / 255, b / 255, 'srgb');
    lamp.intensity = light.intensity * FULL;
    if (!(light instanceof Sun && lamp instanceof DirectionalLight)) return;
    lamp.castShadow = light.castsShadows;
    if (!light.castsShadows) return;
    const { reach } = light;
    const { camera, mapSize } = lamp.shadow;
    Object.assign(camera, { left: -reach, right: reach, bottom: -reach, top: reach, near: -4 * reach, far: 4 * reach });
    camera.updateProjectionMatrix();
    mapSize.set(SHADOW_PIXELS, SHADOW_PIXELS);
    lamp.shadow.normalBias = reach / 200;
  }

  setLayer(): void {}

  dispose(): void {
    this.lamp.dispose();
    this.world.lights.delete(this);
    this.removeFromParent();
  }
}
