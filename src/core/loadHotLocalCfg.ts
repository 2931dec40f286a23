import { Component, component } from '@/engine';

/** Tells where the manifest of the installed files lies, to whoever asks before or after the scene has loaded. */
@component('loadHotLocalCfg')
export class loadHotLocalCfg extends Component {
  manifestUrl = '';
  private path = '';
  private callback: ((path: string) => void) | null = null;

  onLoad(): void {
    this.path = this.manifestUrl;
    this.tell();
  }

  setLoadCallback(callback: (path: string) => void): void {
    this.callback = callback;
    this.tell();
  }

  private tell(): void {
    if (!this.path) return;
    const { callback } = this;
    this.callback = null;
    callback?.(this.path);
  }
}
