import { connectorHelper } from '@/net/connectorHelper';
import { onPlayerSwitch } from '@/net/loginData';
import { BagStore, type MapName } from './BagStore';

/**
 * A bag store that knows what the player owned when the request was sent whose reply came last. What that gives and is
 * in here was a duplicate.
 */
export class SeenStore<K extends MapName> extends BagStore<K> {
  private lastMap: Record<string, true> = {};

  constructor(name: K) {
    super(name);
    connectorHelper.onRequest(() => {
      const owned = this.owned;
      return () => {
        this.lastMap = owned;
      };
    });
    onPlayerSwitch(() => {
      this.lastMap = {};
    });
  }

  private get owned(): Record<string, true> {
    return Object.fromEntries(Object.keys(this.getMap(true)).map((idAlias) => [idAlias, true]));
  }

  getLastMap(): Record<string, true> {
    return this.lastMap;
  }

  recordLastMap(): void {
    this.lastMap = this.owned;
  }
}
