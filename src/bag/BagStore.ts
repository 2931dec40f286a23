import { copyJson } from '@/core/copyJson';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { PlayerEvent } from '@/net/PlayerEvent';
import type { BagRecord, OwnedRecord } from './bagData';

export type MapName = {
  [K in keyof BagRecord]: BagRecord[K] extends Record<string, OwnedRecord> ? K : never;
}[keyof BagRecord];
type RecordOf<K extends MapName> = BagRecord[K][string];

/**
 * One map of the bag as a store of its own. It hands out copies, so that no screen changes the bag by accident; with
 * `live` the stored records themselves, for those who only look.
 *
 *     provide('propertyData', () => new BagStore('propMap'));
 *     Invoke.propertyData.getDataByIdAlias(idAlias)?.num;
 */
export class BagStore<K extends MapName> {
  constructor(private readonly name: K) {}

  getMap(live = false): Record<string, RecordOf<K>> {
    const bag = Invoke.bagData.getBagData() as { [name in MapName]?: Record<string, RecordOf<K>> };
    bag[this.name] ??= {};
    return live ? bag[this.name]! : copyJson(bag[this.name]!);
  }

  /** Replaces all that there is. */
  setDatas(records: readonly RecordOf<K>[]): void {
    const map = this.getMap(true);
    for (const key in map) delete map[key];
    for (const record of records) this.addData(record);
  }

  getDatas(live = false): RecordOf<K>[] {
    return Object.values(this.getMap(live));
  }

  getDataByIdAlias(key: string | number, live = false): RecordOf<K> | null {
    const record = this.getMap(true)[key] ?? null;
    return live ? record : copyJson(record);
  }

  getDatasById(id: string | number): RecordOf<K>[] {
    return copyJson(this.getDatas(true).filter((record) => record.id === Number(id)));
  }

  addData(record: RecordOf<K>): void {
    record.idAlias ??= String(record.id);
    this.getMap(true)[record.idAlias] = record;
    EventManager.Event.emit(PlayerEvent.changed, { [this.name]: { [record.idAlias]: record } });
  }

  /** Only replaces what is there. */
  modifyData(record: RecordOf<K>): void {
    if (this.getMap(true)[record.idAlias ?? record.id]) this.addData(record);
  }

  subData(record: RecordOf<K>): void {
    this.addData(record);
  }

  delData(key: string | number): void {
    delete this.getMap(true)[key];
  }
}
