import { Bone, Group, Matrix4, Mesh, Skeleton, SkinnedMesh } from 'three';
import { fault } from '../../core/fault';
import type { Node } from '../../core/node';
import { readNumbers } from '../../space/gltf';
import { Model } from '../../space/Model';
import type { ModelPart } from '../../space/ModelPart';
import { type Shell, shellsOf } from './meshes';
import { copyPlace, type Look, pin } from './Place';
import { RimLit } from './rimLight';
import type { WorldScene } from './WorldScene';

/** A node that bends a mesh. */
class Joint extends Bone {
  constructor(readonly node: Node) {
    super();
  }

  follow(): void {
    copyPlace(this.node, this.matrixWorld);
  }
}

/** Shows the mesh of a model part. */
export class PartView extends Group implements Look {
  private shown: Promise<readonly Shell[]> | null = null;
  private rims: RimLit[] = [];

  constructor(
    private readonly part: ModelPart,
    private readonly world: WorldScene,
  ) {
    super();
    pin(this);
    world.parts.add(this);
    world.scene.add(this);
  }

  refresh(): void {
    const { part } = this;
    const { modelData, mesh } = part;
    const wanted = modelData && mesh !== null ? shellsOf(modelData, mesh) : null;
    if (wanted !== this.shown) this.show(wanted);
    else this.tune();
  }

  /** Stands where its nodes are now. */
  follow(): void {
    const { enabled, node } = this.part;
    this.visible = enabled && node.activeInHierarchy;
    if (!this.visible) return;
    copyPlace(node, this.matrix);
    this.matrixWorldNeedsUpdate = true;
    for (const mesh of this.children) {
      if (mesh instanceof SkinnedMesh) for (const joint of mesh.skeleton.bones as Joint[]) joint.follow();
    }
  }

  /** The nodes that say where it is, and how it is bent. */
  visit(see: (node: Node) => void): void {
    see(this.part.node);
    for (const mesh of this.children) {
      if (mesh instanceof SkinnedMesh) for (const { node } of mesh.skeleton.bones as Joint[]) see(node);
    }
  }

  setLayer(bits: number): void {
    this.layers.mask = bits;
    for (const mesh of this.children) mesh.layers.mask = bits;
  }

  dispose(): void {
    this.show(null);
    this.world.parts.delete(this);
    this.removeFromParent();
  }

  private show(shells: Promise<readonly Shell[]> | null): void {
    this.shown = shells;
    // Each holds a texture of its own.
    for (const mesh of this.children) if (mesh instanceof SkinnedMesh) mesh.skeleton.dispose();
    this.clear();
    for (const rim of this.rims) rim.material.dispose();
    this.rims = [];
    shells?.then(
      (ready) => {
        if (this.shown !== shells) return;
        this.add(...ready.map((shell) => this.meshOf(shell)));
        this.tune();
        this.world.isStale = true;
      },
      (error) => fault(`drawing "${this.part.node.name}" of the model "${this.part.modelData?.path}"`, error),
    );
  }

  private meshOf({ geometry, material }: Shell): Mesh {
    const skeleton = geometry.hasAttribute('skinIndex') ? this.skeleton() : null;
    const mesh = skeleton ? new SkinnedMesh(geometry, material) : new Mesh(geometry, material);
    pin(mesh);
    mesh.layers.mask = this.layers.mask;
    if (mesh instanceof SkinnedMesh && skeleton) {
      mesh.bind(skeleton, new Matrix4());
      // Bones carry it far from where it lies at rest.
      mesh.frustumCulled = false;
    }
    return mesh;
  }

  private skeleton(): Skeleton | null {
    const { modelData, index, node } = this.part;
    const file = modelData!.file;
    const skin = file.skins?.[file.nodes?.[index].skin ?? -1];
    let owner: Node | null = node;
    while (owner && owner.getComponent(Model)?.modelData !== modelData) owner = owner.parent;
    const nodes = owner?.getComponent(Model)?.partNodes;
    if (!skin || !nodes) return null;
    const joints = skin.joints.map((joint) => nodes[joint]);
    if (!joints.every((joint) => joint !== undefined)) return null;
    const bones = joints.map((joint) => new Joint(joint));
    const rest = skin.inverseBindMatrices;
    const numbers = rest === undefined ? null : readNumbers(file, modelData!.buffers, rest);
    const inverses = bones.map((_, i) => (numbers ? new Matrix4().fromArray(numbers, i * 16) : new Matrix4()));
    return new Skeleton(bones, inverses);
  }

  private tune(): void {
    const { part } = this;
    const { r, g, b } = part.rim;
    if (this.rims.length === 0 && r + g + b > 0) {
      for (const mesh of this.children as Mesh[]) {
        const rim = new RimLit(mesh.material as never);
        mesh.material = rim.material;
        this.rims.push(rim);
      }
    }
    for (const rim of this.rims) rim.set(part.rim);
    for (const mesh of this.children) {
      mesh.castShadow = part.castsShadow;
      mesh.receiveShadow = part.receivesShadow;
    }
  }
}
