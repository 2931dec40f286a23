/*
 * Keeps a tab's text key, parameters and checked state, and writes them to its toggle and to both
 * caption labels. Data may arrive before the tab has started: it is only stored then, and `start`
 * draws it. The end of a touch runs the handler that was set last.
 */
import { isEqual } from 'es-toolkit';
import type { TextParams } from '@/core/i18nLabel';
import { musicType } from '@/core/SoundsType';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { UIHelper } from '@/ui/UIHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $comTab: comTab;
  }
}

export interface TabData {
  /** The caption's text key. */
  i18nString: string;
  i18nParams?: TextParams;
  isChecked?: boolean;
  cbClick?: () => void;
}

/** A tab with a caption for each of its two states. The kit has it as `ComTab`. */
@component('comTab')
export class comTab extends Diza {
  cbClick: (() => void) | null = null;
  private key = '';
  private params: TextParams = [];
  private isChecked = false;

  get i18nString(): string {
    return this.key;
  }
  set i18nString(key: string) {
    if (key === this.key) return;
    this.key = key;
    this.showCaption();
  }

  get i18nParams(): TextParams {
    return this.params;
  }
  set i18nParams(params: TextParams) {
    // Compared by content, so a new array with equal values doesn't set the labels again.
    if (isEqual(params, this.params)) return;
    this.params = params;
    this.showCaption();
  }

  /**
   * Replaces the whole state: parameters that are left out become empty, and without `isChecked`
   * the tab is unchecked.
   */
  setData({ i18nString, i18nParams = [], isChecked = false, cbClick }: TabData): void {
    this.key = i18nString;
    this.params = i18nParams;
    this.isChecked = isChecked;
    // A call without a handler keeps the earlier one.
    if (cbClick) this.cbClick = cbClick;
    this.updateUI();
  }

  start(): void {
    this.updateUI();
    UIHelper.addButtonClickSound(this.node, musicType.btn_submenu);
  }

  updateUI(): void {
    if (!this.isStarted) return;
    this.node.$Toggle.isChecked = this.isChecked;
    this.showCaption();
  }

  _onTouchEnd(): void {
    this.cbClick?.();
  }

  private showCaption(): void {
    if (!this.isStarted) return;
    for (const label of [this.$ui._lab1, this.$ui._lab2]) label.$i18nLabel.init(this.key, this.params);
  }
}
