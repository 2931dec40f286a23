import { assets, JsonAsset, type Sprite } from '@/engine';
import { device } from '@/engine/platform/device';
import { AppConst } from './AppConst';
import { CodeLanguageCfg } from './CodeLanguageCfg';
import { EnumLanguage } from './EnumLanguage';
import { logger } from './Logger';
import { pageQuery } from './pageQuery';
import { StorageEx } from './StorageEx';
import { Invoke, provide } from './services';
import { columnName, isTable, type TableJson } from './tables';
import { WrittenText } from './written';

declare module '@/core/services' {
  interface Services {
    i18n: typeof i18nMgr;
  }
}

declare global {
  /** What an Android shell around the browser offers to the page. */
  var AndroidJs: { getLocalLanguage?(): string; openBrowser?(address: string): void } | undefined;
}

/** A localized component on screen; it shows its key again when the language changes. */
export interface Localized {
  _resetValue(): void;
}

type Texts = Map<string, string>;
/** A text that is not known to be `Written` by a player. */
type OwnText = string & { readonly byPlayer?: never };
/** Puts words together that no key has; it is asked again in each language. */
type Words = () => string;
export type TextKey = OwnText | WrittenText | Words | number | null | undefined;
/** The empty list has the compiler look at each parameter by itself. */
export type TextParams = readonly (OwnText | WrittenText | Words | number)[] | readonly [];

const LANGUAGE_KEY = 'cur_language';
const AUDIT_KEY = 'clear_audit_language';
const CHINESE = ['zh-cn', 'zh-hk', 'zh-tw', 'zh-hans-cn', 'zh-hant-hk', 'zh-hant-tw'];
const BRIDGED_ANDROID = ['gp-vorla2', 'gp-vorla2-lan'];

/** "color=#" of a rich text; the digits after it are no placeholder. */
const COLOR_MARKER = /(\s*color\s*=\s*#)/;
const PLACEHOLDER = /#(\d)|\{(\d+)\}/g;
/** Those that can have texts: in any other, players would read keys. */
const LANGUAGES = [EnumLanguage.CN, EnumLanguage.EN];
const languageNamed = (name?: string | null): EnumLanguage | undefined => LANGUAGES.find((known) => known === name);
/** Some tables write it before the keys of their texts. */
const CELL_MARK = 'LAN.';
const NESTED_KEY = /<LAN>([^<>]*)<\/LAN>/g;
/** Keeps the place of a player's words until all else is looked up. */
const HELD = /\uE000(\d+)\uE000/g;

/**
 * The texts of the game by key, in the player's language:
 *
 *     i18nMgr._getLabel('3_common8', [5, 10]);   // "{0} of {1}" shows "5 of 10"
 */
export class i18nMgr {
  private static readonly languageCfg = new Map<EnumLanguage, Texts>();
  private static labelData: Texts = new Map();
  private static language: EnumLanguage | '' = '';
  private static readonly labelArr = new Set<Localized>();
  private static readonly spriteArr = new Set<Localized>();

  /** The key of the player's honour title, or nothing; the honours put their look-up here. */
  static honorTitle: () => string | undefined = () => undefined;
  /** The device language as the publisher's Android bridge tells it; the bridge puts its call here. */
  static nativeLanguage: () => string = () => '';

  /** True when merged, false when the table is malformed, nothing when it is in a language that the game lacks. */
  static addLanguageJson(table: TableJson): boolean | undefined {
    try {
      const language = { CN: EnumLanguage.CN, EN: EnumLanguage.EN }[columnName(table.head[1])];
      if (!language) return undefined;
      const texts: Texts = i18nMgr.languageCfg.get(language) ?? new Map();
      i18nMgr.languageCfg.set(language, texts);
      for (const [key, text] of table.data) texts.set(String(key), withControls(String(text ?? '')));
      return true;
    } catch {
      return false;
    }
  }

  /**
   * The words of screens, which stand in the `texts.ts` of their feature: `{ bag_use: ['使用', 'Use'] }`. Those that the
   * server names come with its tables, which may also replace these.
   */
  static addOwnTexts(texts: Readonly<Record<string, readonly [cn: string, en: string]>>): void {
    for (const [i, column] of ['CN', 'EN'].entries()) {
      i18nMgr.addLanguageJson({
        head: ['key', column],
        data: Object.entries(texts).map(([key, both]) => [key, both[i]]),
      });
    }
  }

  static addCodeLanguageCfg(): void {
    for (const table of Object.values(CodeLanguageCfg)) i18nMgr.addLanguageJson(table);
  }

  /** Chooses the language at its first use. */
  static checkInit(): void {
    if (i18nMgr.language) return;
    if (!StorageEx.contains(AUDIT_KEY)) {
      StorageEx.set(AUDIT_KEY, '1');
      StorageEx.remove(LANGUAGE_KEY);
    }
    const wanted = languageNamed(pageQuery('lang')) ?? languageNamed(StorageEx.getString(LANGUAGE_KEY));
    i18nMgr.setLanguage(wanted ?? i18nMgr.getDefaultLanguage());
  }

  static getDefaultLanguage(): EnumLanguage {
    if (!AppConst.FROM_SYS_DEFAULT_LANGUAGE || device.os !== 'Android') return AppConst.DEFAULT_LANGUAGE;
    // Devices write them in any case, such as "zh-Hant-TW".
    return CHINESE.includes(deviceLanguage().toLowerCase()) ? EnumLanguage.CN : EnumLanguage.EN;
  }

  static getLanguage(): EnumLanguage | '' {
    return i18nMgr.language;
  }

  static setLanguage(language: EnumLanguage): void {
    if (language === i18nMgr.language) return;
    i18nMgr.language = language;
    StorageEx.set(LANGUAGE_KEY, language);
    i18nMgr.reloadLabel();
    i18nMgr.reloadSprite();
  }

  /** Takes up the tables of the current language; without any the texts stay as they are. */
  static reloadLabel(): void {
    const texts = i18nMgr.language && i18nMgr.languageCfg.get(i18nMgr.language);
    if (!texts) return;
    i18nMgr.labelData = texts;
    for (const label of i18nMgr.labelArr) label._resetValue();
  }

  static reloadSprite(): void {
    for (const sprite of i18nMgr.spriteArr) sprite._resetValue();
  }

  /** The text of a key, its placeholders filled; what is no key comes back unchanged. */
  static _getLabel(key: TextKey, params: TextParams = [], isRich = false): string {
    const write = (words: WrittenText): string => (isRich ? words.markup : `${words}`);
    if (key instanceof WrittenText) return write(key);
    if (typeof key === 'function') return key();
    const held = params.map((param, place) => {
      if (param instanceof WrittenText) return `\uE000${place}\uE000`;
      return typeof param === 'function' ? param() : param;
    });
    return i18nMgr.lookUp(key, held).replace(HELD, (_, place) => write(params[place] as WrittenText));
  }

  private static lookUp(key: string | number | null | undefined, params: readonly (string | number)[]): string {
    i18nMgr.checkInit();
    const name = String(key ?? '');
    const raw = name && i18nMgr.labelData.get(name.startsWith(CELL_MARK) ? name.slice(CELL_MARK.length) : name);
    if (!raw) return raw ?? name;
    const text = fill(raw, params)
      .replace('{n}', () => params.join(''))
      .replaceAll('{$role}', () => i18nMgr.getRoleName())
      .replace(NESTED_KEY, (_, nested: string) => i18nMgr._getLabel(nested));
    return AppConst.PAY_USE_USD ? text.replaceAll('￥', '$') : text;
  }

  /** The player's title. */
  static getRoleName(): string {
    return i18nMgr._getLabel(i18nMgr.honorTitle() || '7_meritorious_5');
  }

  /** Shows the picture of that name in the current language. */
  static _getSprite(name: string, sprite: Sprite, onOk?: () => void): void {
    i18nMgr.checkInit();
    Invoke.Loader.loadSpriteFrame(`i18n/sprite/${i18nMgr.language}/${name}`, sprite, onOk);
  }

  /** Adds every language table of the built-in folder "i18n/label", whose file "index" lists their names. */
  static async loadLanguageCfg(
    onProgress?: (done: number, total: number) => void,
    onDone?: (error: unknown, loaded: JsonAsset[]) => void,
  ): Promise<void> {
    const folder = 'i18n/label/';
    let loaded: JsonAsset[];
    try {
      const names = (await assets.load(JsonAsset, `${folder}index`)).json as string[];
      let done = 0;
      const load = async (name: string): Promise<JsonAsset> => {
        const asset = await assets.load(JsonAsset, folder + name);
        onProgress?.(++done, names.length);
        return asset;
      };
      loaded = await Promise.all(names.map(load));
    } catch (error) {
      logger.error('i18nMgr', 'err = ', error);
      onDone?.(error, []);
      return;
    }
    for (const { json } of loaded) if (isTable(json)) i18nMgr.addLanguageJson(json);
    onDone?.(null, loaded);
  }

  static _addOrDelLabel(label: Localized, add: boolean): void {
    if (add) i18nMgr.labelArr.add(label);
    else i18nMgr.labelArr.delete(label);
  }

  static _addOrDelSprite(sprite: Localized, add: boolean): void {
    if (add) i18nMgr.spriteArr.add(sprite);
    else i18nMgr.spriteArr.delete(sprite);
  }
}

provide('i18n', () => i18nMgr);

/** One pass, so that a placeholder inside a parameter (a player called "Ann#1") is not taken for the text's own. */
function fill(text: string, params: readonly (string | number)[]): string {
  if (!params.length) return text;
  const put = (piece: string) =>
    piece.replace(PLACEHOLDER, (found, short?: string, long?: string) =>
      String(params[Number(short ?? long)] ?? found),
    );
  return text
    .split(COLOR_MARKER)
    .map((piece, index) => (index % 2 ? piece : put(piece)))
    .join('');
}

/** Tables write line breaks as a backslash and a letter. */
function withControls(text: string): string {
  return text.includes('\\') ? text.replaceAll('\\n', '\n').replaceAll('\\r', '\r') : text;
}

function deviceLanguage(): string {
  if (device.isBrowser) return globalThis.AndroidJs?.getLocalLanguage?.() ?? '';
  return BRIDGED_ANDROID.includes(AppConst.PLATFORM_NAME) ? i18nMgr.nativeLanguage() : '';
}
