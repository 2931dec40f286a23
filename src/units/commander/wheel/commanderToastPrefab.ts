/*
 * Lists the gains it is given, one commanderDetail for each, and destroys its own node when the
 * mask is tapped.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/DizaView';
import type { DetailLine } from './commanderDetail';
import './commanderDetail';

/** What a new level of a commander has added. */
@component('commanderToastPrefab')
export class commanderToastPrefab extends DizaView<readonly DetailLine[]> {
  protected show(gains: readonly DetailLine[]): void {
    this.$ui._bg.$ScrollViewE.initScrollview(gains, 'commanderDetail');
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
