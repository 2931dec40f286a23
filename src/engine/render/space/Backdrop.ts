import { Geometry, GlProgram, Shader, State, TextureSource, type WebGLRenderer } from 'pixi.js';

/** So many pictures must look the same before one is kept. */
const STILL = 10;

const corners = new Geometry({ attributes: { aPosition: { buffer: new Float32Array([-1, -1, 3, -1, -1, 3]) } } });
const glProgram = GlProgram.from({
  name: 'backdrop',
  vertex: `in vec2 aPosition; out vec2 vPlace;
    void main() { vPlace = aPosition * 0.5 + 0.5; gl_Position = vec4(aPosition, 0.0, 1.0); }`,
  fragment: `in vec2 vPlace; out vec4 finalColor; uniform sampler2D uTexture;
    void main() { finalColor = vec4(texture(uTexture, vPlace).rgb, 1.0); }`,
});
const state = new State();
state.blend = false;

/**
 * Keeps the picture of models that stand still, as a battle's map does: then only what moves before them is drawn, and
 * the 3D library rests.
 */
export class Backdrop {
  private shader: Shader | null = null;
  private mark = 0;
  private width = 0;
  private height = 0;
  private still = 0;

  constructor(private readonly renderer: WebGLRenderer) {}

  /** Draws the kept picture, unless `mark` says that something has changed. */
  draw(mark: number): boolean {
    const { width, height } = this.renderer.view.canvas;
    if (mark !== this.mark || width !== this.width || height !== this.height) {
      this.still = 0;
      [this.mark, this.width, this.height] = [mark, width, height];
    }
    if (!this.shader || this.still <= STILL) return false;
    const { encoder, texture } = this.renderer;
    texture.bindSource(this.shader.resources.uTexture, 0);
    // The picture is all that the shader needs.
    encoder.draw({ geometry: corners, shader: this.shader, state, topology: 'triangle-list', size: 3, skipSync: true });
    return true;
  }

  /** The models were drawn, and nothing else was yet. */
  drawn(): void {
    if (++this.still <= STILL) return;
    const { gl, texture } = this.renderer;
    this.shader ??= new Shader({
      glProgram,
      resources: { uTexture: new TextureSource({ width: 1, height: 1, autoGarbageCollect: false }) },
    });
    texture.bindSource(this.shader.resources.uTexture, 0);
    // The canvas has no transparency, so the picture can't have any either.
    gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGB, 0, 0, this.width, this.height, 0);
  }

  /** The next picture is drawn anew. */
  forget(): void {
    this.still = 0;
  }

  destroy(): void {
    this.shader?.resources.uTexture.destroy();
    this.shader?.destroy();
    this.shader = null;
  }
}
