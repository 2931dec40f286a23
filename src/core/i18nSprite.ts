import { Component, component } from '@/engine';
import '@/core/loader/LoaderManager';
import { i18nMgr, type Localized } from './i18nMgr';

declare module '@/engine/core/node' {
  interface Node {
    readonly $i18nSprite: i18nSprite;
  }
}

/**
 * Shows a picture that differs by language on the node's sprite.
 *
 *     <Sprite /> <i18nSprite string="titles/victory" />
 */
@component('i18nSprite')
export class i18nSprite extends Component implements Localized {
  static readonly once = true;
  static readonly settings = ['string'];

  private key = '';

  onLoad(): void {
    i18nMgr._addOrDelSprite(this, true);
    this._resetValue();
  }

  onDestroy(): void {
    i18nMgr._addOrDelSprite(this, false);
  }

  get string(): string {
    return this.key;
  }
  set string(key: string) {
    if (!key) return;
    this.key = key;
    this._resetValue();
  }

  _resetValue(): void {
    const sprite = this.node.$Sprite;
    if (this.key && sprite?.isValid) i18nMgr._getSprite(this.key, sprite);
  }
}
