import { Change } from '../core/changes';
import { Component } from '../core/component';

/** The base of everything that the 3D renderer must know of. */
export abstract class SpaceComponent extends Component {
  attached(): void {
    this.changed();
  }

  onEnable(): void {
    this.changed();
  }

  onDisable(): void {
    this.changed();
  }

  /** Has the renderer read this component again. */
  protected changed(): void {
    this.node?.mark(Change.Body);
  }
}
