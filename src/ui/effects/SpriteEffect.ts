import { Component, type ComponentClass, type Effect, Material, Sprite, type UIRenderable } from '@/engine';

/**
 * The base of the effects: colours the picture beside it with a program of its own and hands over the effect's
 * settings whenever they change, so that tweens may move them.
 */
export abstract class SpriteEffect extends Component {
  static readonly once = true;

  /** What it colours; added to a node that shows nothing yet. */
  protected readonly lookClass: ComponentClass<UIRenderable> = Sprite;
  private material: Material | null = null;

  start(): void {
    this.install();
  }

  protected abstract get program(): Effect | null;

  protected abstract pushTo(material: Material): void;

  /** Gives the look a material of its own: others with the same effect keep their settings. */
  protected install(): void {
    if (!this.isStarted || !this.program) return;
    const look = this.node.look ?? this.node.addComponent(this.lookClass);
    this.material = new Material(this.program);
    look.material = this.material;
    this.push();
  }

  /** To be called when a setting has changed; before the start they are only stored. */
  protected push(): void {
    if (this.material) this.pushTo(this.material);
  }
}
