import { connectorHelper } from '@/net/connectorHelper';
import { onPlayerSwitch } from '@/net/loginData';
import { BagStore, type MapName } from './BagStore';

/**
 * A bag store that knows what the player owned when the last request was sent. What a reply gives and is in here was a
 * duplicate.
 */
export class SeenStore<K extends MapName> extends BagStore<K> {
  private lastMap: Record<string, true> = {};

  constructor(name: K) {
    super(name);
    connectorHelper.onRequest(() => this.recordLastMap());
    onPlayerSwitch(() => {
      this.lastMap = {};
    });
  }

  getLastMap(): Record<string, true> {
    return this.lastMap;
  }

  recordLastMap(): void {
    for (const idAlias in this.getMap(true)) this.lastMap[idAlias] = true;
  }
}
