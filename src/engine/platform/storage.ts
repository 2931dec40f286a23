/** The device's persistent store: one flat map of texts for the whole program. */
export interface TextStorage {
  getItem(key: string): string | null;
  /** False when the device refuses to store, for example because its space is used up. */
  setItem(key: string, text: string): boolean;
  removeItem(key: string): void;
  clear(): void;
}

class PageStorage implements TextStorage {
  /** What the device refuses to store lives as long as the program. */
  private readonly refused = new Map<string, string>();

  constructor(private readonly store: Storage) {}

  getItem(key: string): string | null {
    return this.refused.get(key) ?? this.store.getItem(key);
  }

  setItem(key: string, text: string): boolean {
    try {
      this.store.setItem(key, text);
      this.refused.delete(key);
      return true;
    } catch {
      this.refused.set(key, text);
      return false;
    }
  }

  removeItem(key: string): void {
    this.refused.delete(key);
    this.store.removeItem(key);
  }

  clear(): void {
    this.refused.clear();
    this.store.clear();
  }
}

/** Where nothing can be stored (no page, or a page that may not), values live as long as the program. */
class MemoryStorage implements TextStorage {
  private readonly texts = new Map<string, string>();

  getItem(key: string): string | null {
    return this.texts.get(key) ?? null;
  }

  setItem(key: string, text: string): boolean {
    this.texts.set(key, text);
    return true;
  }

  removeItem(key: string): void {
    this.texts.delete(key);
  }

  clear(): void {
    this.texts.clear();
  }
}

function open(): TextStorage {
  try {
    // Web views may have none at all.
    if (typeof window !== 'undefined' && window.localStorage) return new PageStorage(window.localStorage);
  } catch {
    // The page may not use it.
  }
  return new MemoryStorage();
}

export const storage: TextStorage = open();
