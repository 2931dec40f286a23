/*
 * Lists the battles of the guild, each as one sentence saying who fought whom and how it ended.
 * The popup takes the records once on opening, has the users loaded page by page and asks for the
 * guilds' names apart from that. Rows read those names when drawn, so the list is refreshed as
 * soon as they arrive.
 */
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { pageUsers, type UserBaseData } from '@/social/UserPages';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import type { GuildWarBattleRecord } from './GuildWarMap';
import { guildWarHelper, WAR_USERS } from './guildWarHelper';
import { sawRecords, warRecords } from './warRecords';
import { askGuildNames, closeWithWar } from './warScreens';

/** The battles of the guild. */
@component('guildWarRecordPrefab')
export class guildWarRecordPrefab extends Popup {
  start(): void {
    closeWithWar(this);
    const { $ScrollViewE: list } = this.$ui._scrollview;
    const records = warRecords();
    this.$ui._tip.active = records.length === 0;
    pageUsers(list, records, WAR_USERS, (shown) => list.setScrollviewDatas(shown));
    // Rows drawn before the answer have empty guild names; this draws them again.
    askGuildNames(this, () => list.refresh());
    // Opening the popup is enough for the records to count as seen, whichever rows were scrolled
    // to.
    sawRecords();
  }
}

const [ATTACK_WON, ATTACK_LOST, DEFENCE_WON] = [1, 2, 3];
/** The text keys of what came of it; anything else is a defence that has failed. */
const RESULTS: Record<number, string> = {
  [ATTACK_WON]: '7_guild115',
  [ATTACK_LOST]: '7_guild116',
  [DEFENCE_WON]: '7_guild117',
};
const DEFENCE_LOST = '7_guild118';

@component('guildWarRecordItemPrefab')
export class guildWarRecordItemPrefab extends DizaView<GuildWarBattleRecord & { user: UserBaseData }> {
  protected show(record: GuildWarBattleRecord & { user: UserBaseData }): void {
    const { winFlag, atkGuildId, defGuildId, strPos, user } = record;
    // Won from the side of the player's guild: 1 and 3 are victories, 2 and anything else a
    // defeat.
    const isWon = winFlag === ATTACK_WON || winFlag === DEFENCE_WON;
    this.$ui._titleSp.$i18nSprite.string = `guildPrefab/${isWon ? 'win' : 'fail'}`;
    // The guild's own attacks and those against it use different sentences, filled with the same
    // four values in the same order: attacking guild, player, target, outcome.
    const isAttack = atkGuildId === Invoke.guildData.getData()?.guildId;
    this.$ui._tip.$i18nLabel.init(isAttack ? 'gvg_war_report_1' : 'gvg_war_report_2', [
      nameOf(atkGuildId),
      asName(user.nickname),
      defGuildId ? nameOf(defGuildId) : pointAt(strPos),
      `<LAN>${RESULTS[winFlag] ?? DEFENCE_LOST}</LAN>`,
    ]);
  }
}

/**
 * A name not known yet gives an empty text, not an error.
 */
const nameOf = (guildId: number) => asWritten(guildWarHelper.getGuildName()[guildId] ?? '');

function pointAt(strPos: string): string {
  // Expects the form 'x-y': '3-5' becomes '[3,5]', with the point's name in front if the map has
  // one. Used as the target when no guild defended.
  const [x, y] = strPos.split('-') as [string, string];
  const name = guildWarHelper.getGvgMapInfoData(x, y)?.name;
  return `${name ? `<LAN>${name}</LAN>` : ''}[${x},${y}]`;
}
