import type { Bone, Vec2 } from '@/engine';

/** Shared helpers for skeletons. */
export class SpineTool {
  /** Where a point of the skeleton lies as seen from a bone: for nodes that follow its children. */
  static spineBoneWorldToLocal(bone: Bone, point: Vec2): Vec2 {
    return bone.worldToLocal(point);
  }
}
