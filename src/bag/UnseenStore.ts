import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { onBagData, onPlayerSwitch } from '@/net/loginData';
import { onLoginEnd } from '@/net/loginSteps';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/userData';
import { BagStore, type MapName } from './BagStore';
import type { BagRecord } from './bagData';

/**
 * A bag store that knows which of its things are new to the player, also after a restart: those that came in play and
 * that nobody has looked at since.
 */
export class UnseenStore<K extends MapName> extends BagStore<K> {
  /** What the player has seen, and what was there at the login; null until that is over. */
  private lastMap: Record<string, true> | null = null;

  constructor(
    name: K,
    private readonly newsName: string,
  ) {
    super(name);
    onLoginEnd(() => this.takeStock());
    onBagData(name as keyof BagRecord, () => this.recordNewMap());
    onPlayerSwitch(() => {
      this.lastMap = null;
    });
  }

  private get newsKey(): string {
    return `user_${Invoke.userData.getUserInfo().userId}_${this.newsName}`;
  }

  private takeStock(): void {
    const news = this.getRecordNewArr();
    const seen = Object.keys(this.getMap(true)).filter((idAlias) => !news.includes(idAlias));
    this.lastMap = Object.fromEntries(seen.map((idAlias) => [idAlias, true]));
    this.recordNewMap();
  }

  getLastMap(): Record<string, true> {
    return this.lastMap ?? {};
  }

  recordNewMap(): void {
    if (this.lastMap) this.keepNews(Object.keys(this.getMap(true)).filter((idAlias) => !this.lastMap![idAlias]));
  }

  getRecordNewArr(): string[] {
    return StorageEx.getString(this.newsKey, '').split(',').filter(Boolean);
  }

  /** The player has looked at it. */
  setAddLastMap(idAlias: string): void {
    if (this.lastMap) this.lastMap[idAlias] = true;
    this.keepNews(this.getRecordNewArr().filter((one) => one !== idAlias));
  }

  private keepNews(news: readonly string[]): void {
    StorageEx.set(this.newsKey, news.join());
    ReminderProxy.changeValue(ReminderProfessionType.PILOTDNEWREDPOIN);
    ReminderProxy.changeValue(ReminderProfessionType.PILOTDNEWREDPOINSINGLE);
  }
}
