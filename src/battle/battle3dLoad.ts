import { component } from '@/engine';
import { Diza } from '@/ui/Diza';
import { showLoading } from '@/ui/loadingBar';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dLoad: battle3dLoad;
  }
}

/** Covers the battle while its map, units and effects load. */
@component('battle3dLoad')
export class battle3dLoad extends Diza {
  progress = 0;

  onLoad(): void {
    showLoading(this.$ui, this.progress);
  }

  /** `amount` is a share of the whole, 0 to 1. */
  addProgress(amount: number): void {
    this.progress = Math.min(1, this.progress + amount);
    showLoading(this.$ui, this.progress);
  }
}
