import { component, type Node, vec3 } from '@/engine';
import { battle3dMain } from '../field/battle3dMain';

/** From so far away the field has no depth. */
export const DISTANCE = 150;
/** What the window shows of the world, from top to bottom, and the point in its middle. */
export const HEIGHT = 8.2;
const MIDDLE = vec3(0, 1.3, 4);
/** How steeply the camera looks down, in degrees: the rows stand one above the other. */
const SLOPE = 34;

const DEGREES = 180 / Math.PI;

/** The field of a battle seen flat: the same battle without a map, by a camera that stands still. */
@component('battlePlay')
export class battlePlay extends battle3dMain {
  protected placeCamera(camera: Node): void {
    const slope = SLOPE / DEGREES;
    const { x, y, z } = MIDDLE;
    camera.setPosition(x, y + DISTANCE * Math.sin(slope), z + DISTANCE * Math.cos(slope));
    camera.rotation = vec3(-SLOPE);
  }

  protected get fov(): number {
    return 2 * Math.atan(HEIGHT / 2 / DISTANCE) * DEGREES;
  }

  loadMap(): Promise<unknown> {
    return Promise.resolve();
  }

  loadPlayer(): Promise<void> {
    return super.loadPlayer(false);
  }
}
