import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/net/netHelper';
import { Diza } from '@/ui/screens/Diza';
import { currentMatter, type Matter } from './matters';

const INTERVAL = 0.3;

/** A banner that tells of one matter waiting for the player in a timed mode, and leads there. */
@component('memo')
export class memo extends Diza {
  private matter: Matter | null = null;

  start(): void {
    if (!this.$ui._bgMemo) return;
    this.$ui._bgMemo.active = false;
    this.schedule(this.poll, INTERVAL);
  }

  private poll(): void {
    if (!Invoke.Net.isLogin()) return;
    const { _bgMemo, _lab1, _lab2 } = this.$ui;
    const matter = currentMatter();
    _bgMemo.active = matter !== null;
    if (!matter) return;
    this.matter = matter;
    _lab1.$i18nLabel.init(matter.title);
    if (matter.detail) _lab2.$i18nLabel.init(matter.detail.string, matter.detail.params);
  }

  _onBgMemoTouchEnd(): void {
    this.matter?.open();
  }
}
