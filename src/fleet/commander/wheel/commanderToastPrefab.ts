import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import type { DetailLine } from './commanderDetail';
import './commanderDetail';

/** What a new level of a commander has added. */
@component('commanderToastPrefab')
export class commanderToastPrefab extends PopupView<readonly DetailLine[]> {
  protected show(gains: readonly DetailLine[]): void {
    this.$ui._bg.$ScrollViewE.initScrollview(gains, 'commanderDetail');
  }
}
