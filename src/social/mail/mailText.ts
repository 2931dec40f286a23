/*
 * Turns a mail record into the title and body that a label shows. A mail without a format carries
 * its own wording, which goes through asWritten. One with a format takes its text keys from table
 * mail, and PREPARE reworks the parameters by that format where it has an entry. Names that have
 * to be translated are put among the parameters as LAN tags around a text key.
 */
import type { TextKey, TextParams } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import type { Position } from '@/guild/core/GuildRecord';
import type { MailRecord } from './mailHelper';

declare module '@/core/tables' {
  interface Tables {
    /** What the system writes: text keys. */
    mail: { id: number; title: string; text: string };
  }
}

type Param = TextParams[number];
type Params = readonly Param[];

const inWords = (key: Param | null | undefined): string => `<LAN>${key ?? ''}</LAN>`;
const itemName = (id: Param): string => inWords(Invoke.Bag.GetNameById(`${id}`));

/**
 * Replaces only the first parameter and keeps the rest; an empty list stays empty.
 */
const first =
  (name: (param: Param) => string) =>
  ([param, ...others]: Params): Params =>
    param === undefined ? others : [name(param), ...others];

function withPosition(params: Params): Params {
  const position = params[2];
  if (typeof position !== 'number') return params;
  const { guildData } = Invoke;
  const name = guildData.getI18nKeyByPosition(position as Position);
  return params.with(2, inWords(name && guildData.getGuildConfigureData(name)[0]));
}

/**
 * Takes the damage and the boss id, and gives the boss's index, its name and then the damage;
 * without a known boss the list is empty.
 */
function withBoss([damage, bossId]: Params): Params {
  const boss = Invoke.guildData.getMailGuildBossId(Number(bossId));
  return boss ? [boss.index, inWords(Invoke.Card.GetNameById(boss.id)), damage ?? ''] : [];
}

const rankName = (table: 'rank_arena' | 'rank_3team') =>
  first((id) => inWords(Invoke.Config.getRowAttr(table, 'id', Number(id), 'name')));

const PREPARE: Record<number, (params: Params) => Params> = {
  12: withPosition,
  17: first(inWords),
  18: first(inWords),
  19: withBoss,
  21: first(inWords),
  23: withBoss,
  24: withBoss,
  26: (params) => params.toReversed(),
  27: (params) => params.map(itemName),
  29: first(inWords),
  45: rankName('rank_arena'),
  46: rankName('rank_arena'),
  // Places 0, 2 and 4 hold item ids and the others pass unchanged: 2001, 5, 2002, 1 becomes name,
  // 5, name, 1.
  78: (params) => params.map((param, i) => (i % 2 === 0 && i < 5 ? itemName(param) : param)),
  79: rankName('rank_3team'),
  80: rankName('rank_3team'),
};

/** What fills the text of a mail from the system: ids become names. */
export const getFormatMailString = (format: number, params: Params): Params => PREPARE[format]?.(params) ?? params;

/** The text key of the title, or the title itself. */
export const mailTitle = ({ format, title }: MailRecord): TextKey =>
  format ? Invoke.Config.getRowAttr('mail', 'id', format, 'title') : asWritten(title);

/** The body. Names of players may stand among the parameters. */
export function mailBody({ format, params = [], content }: MailRecord): [text: TextKey, params: TextParams] {
  if (!format) return [asWritten(content), []];
  // Done before PREPARE runs, so the LAN tags that it adds do not pass through asWritten.
  const harmless = params.map((param) => (typeof param === 'string' ? asWritten(param) : param));
  return [Invoke.Config.getRowAttr('mail', 'id', format, 'text'), getFormatMailString(format, harmless)];
}
