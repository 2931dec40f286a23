import { type Batch, type WebGLRenderer as FlatRenderer, InstructionSet, State } from 'pixi.js';
import { type Camera, Matrix4 } from 'three';
import type { Patch } from '../batch';
import { cameraUniforms, FlatBatcher } from './FlatBatcher';
import type { FlatView } from './FlatView';

const state = State.for2d();
const sight = new Matrix4();
/** What the shader knows. */
const shownSight = new Matrix4();

/**
 * Draws the flat looks of a 3D world after its models: one over the other like paper figures, whatever their depth, and
 * as many at once as share a layer and blend alike.
 */
export class Flats {
  private views: readonly FlatView[] = [];
  private readonly batcher: FlatBatcher;
  /** The shader knows its texture units and the layout's colour, which stay the same. */
  private isBound = false;
  private readonly batches = new InstructionSet();

  constructor(private readonly renderer: FlatRenderer) {
    this.batcher = new FlatBatcher(renderer.limits.maxBatchableTextures);
  }

  /** From now on these, in this order. */
  arrange(views: readonly FlatView[]): void {
    const { batcher, batches } = this;
    const { geometry } = batcher;
    this.views = views;
    this.isBound = false;
    batches.reset();
    batcher.begin();
    views.forEach((view, i) => {
      view.follow();
      view.isRepainted = false;
      if (i > 0 && view.layer !== views[i - 1].layer) batcher.break(batches);
      for (let at = 0; at < view.shown; at++) batcher.add(view.patches[at] as never);
    });
    batcher.finish(batches);
    geometry.indexBuffer.setDataWithSize(batcher.indexBuffer, batcher.indexSize, true);
    geometry.buffers[0].setDataWithSize(batcher.attributeBuffer.float32View, batcher.attributeSize, false);
  }

  /** Writes anew what has changed. */
  refresh(haveMoved: boolean): void {
    const { batcher } = this;
    for (const view of this.views) {
      if (haveMoved) view.follow();
      if (!view.isRepainted) continue;
      view.isRepainted = false;
      for (let at = 0; at < view.shown; at++) batcher.updateElement(view.patches[at] as never);
    }
    if (!batcher.dirty) return;
    batcher.dirty = false;
    batcher.geometry.buffers[0].update(batcher.attributeSize * 4);
  }

  draw({ projectionMatrix, matrixWorldInverse, layers }: Camera): void {
    const { renderer, batcher, batches } = this;
    if (batches.instructionSize === 0) return;
    sight.multiplyMatrices(projectionMatrix, matrixWorldInverse);
    const hasMoved = !sight.equals(shownSight);
    if (hasMoved) shownSight.copy(sight).toArray(cameraUniforms.uniforms.uCamera as never);
    renderer.shader.bind(batcher.shader, this.isBound);
    if (!this.isBound) renderer.shader.updateUniformGroup(renderer.globalUniforms.uniformGroup);
    else if (hasMoved) renderer.shader.updateUniformGroup(cameraUniforms);
    this.isBound = true;
    renderer.geometry.bind(batcher.geometry, batcher.shader.glProgram);
    for (let i = 0; i < batches.instructionSize; i++) {
      const { elements, textures, blendMode, size, start } = batches.instructions[i] as Batch;
      const [{ view }] = elements as unknown as Patch[];
      if (((view as FlatView).layer & layers.mask) === 0) continue;
      state.blendMode = blendMode;
      renderer.state.set(state);
      for (let at = 0; at < textures.count; at++) renderer.texture.bind(textures.textures[at], at);
      renderer.geometry.draw('triangle-list', size, start);
    }
  }

  destroy(): void {
    this.batcher.destroy();
  }
}
