import { asPlain } from './markup';

/**
 * What players have written: names, messages, notices. Give such fields of records this type: the compiler then refuses
 * them as text keys and parameters until they are passed as `asWritten`.
 */
export type Written = string & { readonly byPlayer?: true };

export class WrittenText {
  constructor(private readonly text: Written | (() => Written)) {}

  toString(): string {
    // What others have sent may be anything.
    return String(typeof this.text === 'function' ? this.text() : this.text);
  }

  /** For rich texts. */
  get markup(): string {
    return asPlain(this.toString());
  }
}

/**
 * Shows other people's words as they are, in labels and rich texts: no key, no markup, no placeholder.
 *
 *     _guildName.$i18nLabel.init('1_userInfo_10', [asWritten(guild.name)]);
 *     _labNotice.$i18nLabel.string = notice ? asWritten(notice) : '4_guild30';
 *
 * Names of players have `asName`.
 *
 * A function may put them into words of the game; it is asked again in each language.
 */
export const asWritten = (text: Written | undefined | (() => Written)): WrittenText => new WrittenText(text ?? '');
