import { HttpHelper } from '@/core/http/HttpHelper';
import { assets, JsonAsset } from '@/engine/assets';
import { files } from '@/engine/assets/files';
import { AppConst } from './AppConst';
import { i18nMgr } from './i18nMgr';
import { JsonTable } from './JsonTable';
import type { JsonTableRow } from './JsonTableRow';
import { logger } from './Logger';
import { RecentMap } from './RecentMap';
import { provide } from './services';
import { type ColumnOf, isTable, type LookUp, type RowOf, type TableJson, type TableName } from './tables';
import { readZipText } from './zip';

declare module '@/core/services' {
  interface Services {
    Config: ConfigManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    cfg_version: { version: Version };
  }
}

type Version = number | string;
type Callback = () => void;

export enum ConfigName {
  cfg_activity1 = 'activity1',
  cfg_activity2 = 'activity2',
}

export interface RowQuery<T extends TableName> {
  key: ColumnOf<T>;
  value: LookUp;
  /** With a second column the first row that matches both counts. */
  key2?: ColumnOf<T>;
  value2?: LookUp;
  /** Asks for the row that many places after the one found, or before it. */
  addIndex?: number;
  isAllowRowNull?: boolean;
}

/**
 * The configuration tables, as `Invoke.Config`. A look-up that finds nothing logs it and gives null:
 *
 *     const name = Config.getRowAttr('item', 'id', 5, 'name');
 *     const rows = Config.get('item')?.getRowsFromColName('itemType', 3) ?? [];
 */
export class ConfigManager {
  private static instance: ConfigManager | undefined;
  private readonly $mAllCfgs = new RecentMap<JsonTable>();
  private $mAllCfgLoaded = false;
  /** The version of the loaded content; 0 before there is any. */
  cfg_version: Version = 0;

  static getInstance(): ConfigManager {
    ConfigManager.instance ??= new ConfigManager();
    return ConfigManager.instance;
  }

  /** Loads the tables, unless those of the newest version are here already. */
  async preloadAllCfg(onDone?: Callback, onFail?: Callback): Promise<void> {
    const version = await this._loadClientCfgVersion();
    const isReady = version !== null && (this.isLoaded(version) || (await this._loadClientCfgBin(version)));
    (isReady ? onDone : onFail)?.();
  }

  getIsCfgLoaded(): boolean {
    return this.$mAllCfgLoaded;
  }

  get<T extends TableName>(tableName: T): JsonTable<RowOf<T>> | undefined {
    return this.$mAllCfgs.get(tableName) as JsonTable<RowOf<T>> | undefined;
  }

  /** Calls `fn` for every row until it returns false. */
  forEachTable<T extends TableName>(
    tableName: T,
    fn: (row: JsonTableRow<RowOf<T>>, index: number, table: JsonTable<RowOf<T>>) => unknown,
  ): null | undefined {
    const table = this.tableOf(tableName);
    if (!table) return null;
    for (let index = 0; index < table.size(); index++) {
      if (fn(table.getRow(index)!, index, table) === false) break;
    }
    return undefined;
  }

  getRowAttr<T extends TableName, C extends ColumnOf<T>>(
    tableName: T,
    key: ColumnOf<T>,
    value: LookUp,
    attrName: C,
    allowRowNull = false,
    allowAttrNull = false,
  ): NonNullable<RowOf<T>[C]> | null {
    const row = this.rowFor(tableName, key, value, allowRowNull);
    if (!row) return null;
    const cell = row.getValFromColName(attrName) ?? null;
    if (cell === null && !allowAttrNull) report('attr is null.', { tableName, key, value, attrName });
    return cell;
  }

  getRowInfo<T extends TableName>(
    tableName: T,
    key: ColumnOf<T>,
    value: LookUp,
    allowRowNull = false,
  ): RowOf<T> | null {
    return this.rowFor(tableName, key, value, allowRowNull)?.getInfo() ?? null;
  }

  /** All rows in the table's order, or those with a value; none if the table is missing. */
  getRowInfos<T extends TableName>(tableName: T, key?: ColumnOf<T>, value?: LookUp): RowOf<T>[] {
    const table = this.tableOf(tableName);
    if (!table) return [];
    if (key !== undefined) return table.getRowsFromColName(key, value!).map((row) => row.getInfo());
    return Array.from({ length: table.size() }, (_, index) => table.getRow(index)!.getInfo());
  }

  getRow<T extends TableName>(tableName: T, query: RowQuery<T>): JsonTableRow<RowOf<T>> | null {
    const { key, value, key2, value2, addIndex = 0, isAllowRowNull = false } = query;
    const table = this.tableOf(tableName);
    if (!table) return null;
    table.setNotAllowRowNull(!isAllowRowNull);
    let row = key2 ? table.getRowFrom2ColName(key, value, key2, value2) : table.getRowFromColName(key, value);
    if (row && addIndex) row = table.getRow(row.getRowIndex() + addIndex) ?? null;
    if (!row && !isAllowRowNull) {
      report('row is null.', key2 ? { tableName, key, value, key2, value2 } : { tableName, key, value });
    }
    return row;
  }

  /** The cell is the table's own: look at it, don't change it. */
  getRowAttrByPrimaryKey2<T extends TableName, C extends ColumnOf<T>>(
    tableName: T,
    key1: ColumnOf<T>,
    value1: LookUp,
    key2: ColumnOf<T>,
    value2: LookUp,
    attrName: C,
    allowRowNull = false,
  ): NonNullable<RowOf<T>[C]> | null {
    const table = this.tableOf(tableName);
    if (!table) return null;
    table.setNotAllowRowNull(!allowRowNull);
    const row = table.getRowFrom2ColName(key1, value1, key2, value2);
    if (!row) {
      if (!allowRowNull) report('row is null.', { tableName, key1, value1, key2, value2 });
      return null;
    }
    const cell = row.getValFromColName(attrName, true) ?? null;
    if (cell === null) report('attr is null.', { tableName, key1, value1, key2, value2, attrName });
    return cell;
  }

  readonly getRowAttrByKey2 = this.getRowAttrByPrimaryKey2;

  /** Takes a table from the built-in resources instead of the archive. */
  async loadCfgRelease(tableName: string, onDone?: Callback): Promise<void> {
    try {
      const { json } = await assets.load(JsonAsset, `config/${tableName}`);
      this.$mAllCfgs.set(tableName, new JsonTable(tableName, json as TableJson));
    } catch (error) {
      logger.error(this, 'err = ', error);
    }
    onDone?.();
  }

  /** Takes over the tables of an archive; of one that can't be read to its end, nothing. */
  useArchive(archive: Uint8Array): void {
    const tables = tablesIn(JSON.parse(readZipText(archive, 'clientCfg.json')));
    const version = this.versionIn(tables);
    if (version !== null && this.isLoaded(version)) return;
    for (const [name, table] of tables) this.addTable(name, table);
    if (tables.has('item')) this.get('item')?.addDatas(this.get('resources')?.getData() ?? []);
    this.$mAllCfgLoaded = true;
    if (version !== null) {
      this.cfg_version = version;
      logger.log(this, `cfg_version:${version}`);
    }
    i18nMgr.reloadLabel();
  }

  private async _loadClientCfgVersion(): Promise<Version | null> {
    const url = AppConst.CLIENT_CFG_VERSION_URL;
    if (AppConst.CLIENT_CFG_FROM_GET) {
      const version = await this.askVersion(url);
      if (!version) logger.error(this, '---------获取配置版本失败');
      return version || null;
    }
    let table: TableJson;
    try {
      table = (await files.json(`${url}?V=${Date.now()}`)) as TableJson;
    } catch (error) {
      logger.error(this, '---------获取配置版本失败', error);
      return null;
    }
    const version = table?.data?.[0]?.[0] as Version | undefined;
    if (version === undefined) logger.error(this, '---------获取配置版本异常');
    return version ?? null;
  }

  private askVersion(url: string): Promise<Version | undefined> {
    return new Promise((done) => {
      new HttpHelper().getRequest<{ version?: Version }>(url, {}, (_, reply) => done(reply?.version));
    });
  }

  private async _loadClientCfgBin(version: Version): Promise<boolean> {
    const url = AppConst.CLIENT_CFG_URL + (AppConst.CLIENT_CFG_FROM_GET ? `clientCfg_${version}.bin` : `?V=${version}`);
    logger.log(this, `clientCfg:${url}`);
    let archive: Uint8Array;
    try {
      archive = await files.bytes(url);
    } catch (error) {
      logger.error(this, '---------获取配置失败', error);
      return false;
    }
    try {
      this.useArchive(archive);
      return true;
    } catch (error) {
      logger.error(this, '---------配置解析失败', error);
      return false;
    }
  }

  private isLoaded(version: Version): boolean {
    return this.$mAllCfgLoaded && String(version) === String(this.cfg_version);
  }

  private versionIn(tables: ReadonlyMap<string, TableJson>): Version | null {
    const json = tables.get('cfg_version');
    if (!json) return null;
    return new JsonTable<{ version: Version }>('cfg_version', json).getRow(0)?.getValFromColName('version') ?? null;
  }

  private addTable(name: string, json: TableJson): void {
    if (name.startsWith('language_')) {
      if (!i18nMgr.addLanguageJson(json)) logger.log(this, `导表失败：${name}`);
      // Only test tools look texts up as rows.
      if (!AppConst.isWebTest()) return;
    }
    const table = this.$mAllCfgs.get(name);
    if (table) table.reset(json);
    else this.$mAllCfgs.set(name, new JsonTable(name, json));
  }

  private tableOf<T extends TableName>(tableName: T): JsonTable<RowOf<T>> | null {
    const table = this.get(tableName);
    if (table) return table;
    report('table is null.', { tableName });
    return null;
  }

  private rowFor<T extends TableName>(tableName: T, key: ColumnOf<T>, value: LookUp, allowRowNull: boolean) {
    const table = this.tableOf(tableName);
    if (!table) return null;
    table.setNotAllowRowNull(!allowRowNull);
    const row = table.getRowFromColName(key, value);
    if (!row && !allowRowNull) report('row is null.', { tableName, key, value });
    return row;
  }
}

/** The tables among the members of an archive; fails when one is damaged. */
function tablesIn(members: Record<string, unknown>): Map<string, TableJson> {
  const tables = new Map<string, TableJson>();
  for (const [name, json] of Object.entries(members)) {
    if (json === null || typeof json !== 'object') throw new Error(`"${name}" is no table`);
    if (!isTable(json)) continue;
    const isWhole =
      Array.isArray(json.head) &&
      json.head.every((column) => typeof column === 'string' || Array.isArray(column)) &&
      Array.isArray(json.data) &&
      json.data.every(Array.isArray);
    if (!isWhole) throw new Error(`"${name}" is damaged`);
    tables.set(name, json);
  }
  return tables;
}

provide('Config', () => ConfigManager.getInstance());

function report(head: string, fields: Record<string, unknown>): void {
  const pairs = Object.entries(fields).map(([name, value]) => ` (${name}="${value}")`);
  logger.error('ConfigManager', head + pairs.join(''));
}
