import { cloneDeep } from 'es-toolkit';

export interface AliasRecord {
  id: number | string;
  /** Tells records of one id apart; the id's text when the server gives none. */
  idAlias?: number | string;
}

type Alias = number | string;

/**
 * An ordered list of the server's records of one kind. What it hands out are copies, so that no screen can change a
 * stored record by accident; what it is given it keeps.
 */
export class baseData<T extends AliasRecord> {
  datas: T[] = [];

  setDatas(list: T[] | null | undefined): void {
    this.datas = list ?? [];
    this.datas.forEach(giveAlias);
  }

  getDatas(): T[] {
    return cloneDeep(this.datas);
  }

  getDataByIdAlias(alias: Alias): T | null {
    return cloneDeep(this.find(alias) ?? null);
  }

  addData(record: T): void {
    if (!this.replace(record)) this.datas.push(record);
  }

  modifyData(record: T): void {
    this.replace(record);
  }

  subData(record: T): void {
    this.replace(record);
  }

  delData(alias: Alias): void {
    const index = this.indexOf(alias);
    if (index >= 0) this.datas.splice(index, 1);
  }

  getAttrByIdAlias<K extends keyof T>(alias: Alias, field: K): T[K] | null {
    const record = this.find(alias);
    return record ? cloneDeep(record[field]) : null;
  }

  getDatasById(id: Alias): T[] {
    return cloneDeep(this.datas.filter((record) => String(record.id) === String(id)));
  }

  private replace(record: T): boolean {
    giveAlias(record);
    const index = this.indexOf(record.idAlias!);
    if (index < 0) return false;
    this.datas[index] = record;
    return true;
  }

  private find(alias: Alias): T | undefined {
    return this.datas[this.indexOf(alias)];
  }

  private indexOf(alias: Alias): number {
    const text = String(alias);
    return this.datas.findIndex((record) => String(record.idAlias) === text);
  }
}

function giveAlias(record: AliasRecord): void {
  record.idAlias ??= String(record.id);
}
