import { Component, component, ModelPart, NodeEvent } from '@/engine';

/** Has the 3D models below its node cast shadows, also those that are added to it later. */
@component('ShadowCastingModesOn')
export class ShadowCastingModesOn extends Component {
  static readonly once = true;

  start(): void {
    this.node.on(NodeEvent.ChildAdded, this.castShadows, this);
    this.castShadows();
  }

  private castShadows(): void {
    for (const child of this.node.children) {
      for (const part of child.getComponentsInChildren(ModelPart)) part.castsShadow = true;
    }
  }
}
