import { isPlainObject, pickBy } from 'es-toolkit';
import { logger } from '@/core/Logger';
import { storage } from '@/engine/platform/storage';

/**
 * Small things remembered between launches. Keys are used as they are; those of one player hold the user id:
 *
 *     StorageEx.set(StorageName.FRIENDHELP + userId, serverTime);
 *     StorageEx.getInt(StorageName.FRIENDHELP + userId, 0);
 */
export class StorageEx {
  /** Whether the value was stored. Objects go in as JSON, everything else as its text. */
  static set(key: string, value: unknown): boolean {
    if (!key) return false;
    const stored = storage.setItem(key, asText(value));
    if (!stored) logger.error('StorageEx', `"${key}" could not be stored`);
    return stored;
  }

  static getString(key: string): string | undefined;
  static getString(key: string, fallback: string): string;
  static getString(key: string, fallback?: string): string | undefined {
    return read(key) ?? fallback;
  }

  static getInt(key: string): number | undefined;
  static getInt(key: string, fallback: number): number;
  static getInt(key: string, fallback?: number): number | undefined {
    const text = read(key);
    return text === null ? fallback : Number.parseInt(text, 10);
  }

  static getFloat(key: string): number | undefined;
  static getFloat(key: string, fallback: number): number;
  static getFloat(key: string, fallback?: number): number | undefined {
    const text = read(key);
    return text === null ? fallback : Number.parseFloat(text);
  }

  static getBoolean(key: string): boolean | undefined;
  static getBoolean(key: string, fallback: boolean): boolean;
  static getBoolean(key: string, fallback?: boolean): boolean | undefined {
    const text = read(key);
    return text === null ? fallback : text === 'true';
  }

  /** The stored record; damaged JSON counts as absent. */
  static getObject<T>(key: string): T | null | undefined {
    const text = read(key);
    if (!text || text === 'undefined') return undefined;
    try {
      return JSON.parse(text) as T;
    } catch {
      logger.warn('StorageEx', `"${key}" holds no readable record`);
      return undefined;
    }
  }

  /** The entries of a stored list that are what they should be; whatever else is stored there counts as none. */
  static getList<T>(key: string, isEntry: (entry: unknown) => entry is T): T[] {
    const stored = StorageEx.getObject<unknown>(key);
    return Array.isArray(stored) ? stored.filter(isEntry) : [];
  }

  /** The same of a stored map. */
  static getMap<T>(key: string, isValue: (value: unknown) => value is T): Record<string, T> {
    const stored = StorageEx.getObject<unknown>(key);
    return isPlainObject(stored) ? (pickBy(stored, isValue) as Record<string, T>) : {};
  }

  static contains(key: string): boolean {
    return read(key) !== null;
  }

  static remove(key: string): void {
    storage.removeItem(key);
  }

  /** Empties the whole storage, the language and login settings included. */
  static removeAll(): void {
    storage.clear();
  }
}

/** A stored "NaN" came from a number that was none: the caller's fallback serves better. */
function read(key: string): string | null {
  const text = storage.getItem(key);
  return text === 'NaN' ? null : text;
}

function asText(value: unknown): string {
  switch (typeof value) {
    case 'string':
      return value;
    case 'number':
    case 'boolean':
      return String(value);
    case 'object':
      return JSON.stringify(value);
    default:
      return '';
  }
}
