import { Component, component, type Material } from '@/engine';

/** Keeps the settings of an effect that shows nothing yet: prefabs already carry them. */
@component('SpriteVirtualize')
export class SpriteVirtualize extends Component {
  static readonly once = true;
  static readonly settings = ['myMaterial', 'rateX', 'rateY'];

  myMaterial: Material | null = null;
  rateX = 0.18;
  rateY = 0.18;
}
