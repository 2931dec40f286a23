const ASTRAL = /[\u{10000}-\u{10ffff}]/gu;

/**
 * The server's texts hold no characters outside the Basic Multilingual Plane (emoji, rare ideographs): each travels as
 * a numeric entity, `&#128512;`.
 */
export class EmojTool {
  static utf16toEntities(text: string): string {
    return text.replace(ASTRAL, (character) => `&#${character.codePointAt(0)};`);
  }

  /** Entities of other characters are none of ours and stay as they are. */
  static entitiestoUtf16(text: string): string {
    return text.replace(/&#(\d+);/g, (entity, digits) => {
      const code = Number(digits);
      return code > 0xffff && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
    });
  }

  static readonly encode = EmojTool.utf16toEntities;
  static readonly decode = EmojTool.entitiestoUtf16;

  static deleteEmoticon(text: string): string {
    return text.replace(ASTRAL, '');
  }

  /** A copy with every text encoded, keys included; what can't be written as JSON comes back as it is. */
  static encodeJson<T>(value: T): T {
    return throughJson(value, EmojTool.encode);
  }

  static decodeJson<T>(value: T): T {
    return throughJson(value, EmojTool.decode);
  }

  /** The length with every entity counted as one. */
  static getLength(text: string): number {
    return text.replace(/&#\d{0,10};/g, '*').length;
  }
}

function throughJson<T>(value: T, change: (text: string) => string): T {
  try {
    const json = JSON.stringify(value);
    return json === undefined ? value : JSON.parse(change(json));
  } catch {
    return value;
  }
}
