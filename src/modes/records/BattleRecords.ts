import { connectorHelper } from '@/net/connectorHelper';
import '@/ui/list/ScrollViewE';
import { Popup } from '@/ui/screens/Popup';
import type { AskedRecords } from './askRecords';

interface RecordList {
  /** The node with the list. */
  node: string;
  request(answered: AskedRecords): void;
}

/**
 * The base of the pop-ups with battle records: one list or several, each asked for when it is first looked at.
 *
 *     protected readonly lists = [{ node: '_scrollviewVs', request: (done) => arena.getBattleList(done) }];
 */
export abstract class BattleRecords extends Popup {
  protected abstract readonly lists: readonly RecordList[];
  private readonly asked = new Set<RecordList>();
  private shown = 0;

  start(): void {
    this.showList(0);
  }

  /** Also once a lost line is back: what got no answer is asked for again. */
  protected updateUI(): void {
    for (const { node } of this.lists) this.$ui[node].$ScrollViewE.refresh();
    this.showList(this.shown);
  }

  protected showList(place: number): void {
    const shown = this.lists[place];
    this.shown = place;
    for (const list of this.lists) this.$ui[list.node].active = list === shown;
    if (this.asked.has(shown)) return;
    this.asked.add(shown);
    connectorHelper.freely(() => shown.request((records) => this.fill(shown, records)));
  }

  private fill(shown: RecordList, records: Parameters<AskedRecords>[0]): void {
    if (!records) this.asked.delete(shown);
    if (!records || !this.isValid) return;
    const list = this.$ui[shown.node];
    list.$ScrollViewE.setScrollviewDatas(records);
    list.getChildByName('none')!.active = records.length === 0;
  }
}
