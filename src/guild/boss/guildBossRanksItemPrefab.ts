import { component, type SpriteFrame } from '@/engine';
import { playerName } from '@/player/playerName';
import { type RankEntry, type RankListResult, wholeScore } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { Diza } from '@/ui/screens/Diza';
import '@/player/headPrefab';
import { showBanner, showServer } from './guildRankPlace';

/** Which ranking it is, by name or by the type that the server knows it by. */
export type RankKind = 'guild' | 'guild1' | 'guildWar' | 'guildWar1' | number;

const GUILD_DUEL = 612;
const OF_GUILDS: readonly RankKind[] = ['guild1', 'guildWar1', GUILD_DUEL];

/** The text keys of scores that are one whole number. */
const SCORES: Partial<Record<RankKind, string>> = {
  22: '4_FORTRESS16',
  guild: '4_FORTRESS16',
  guild1: '4_FORTRESS16',
  guildWar: '7_guild172',
  guildWar1: '7_guild172',
  [RankType.adventure]: '7_adventure13',
  [RankType.adventureBoss]: '7_adventure14',
};

/** A player or a guild in one of the guild's rankings. */
@component('guildBossRanksItemPrefab')
export class guildBossRanksItemPrefab extends Diza {
  /** The pictures of the first three places. */
  rankArr: SpriteFrame[] = [];
  private entry?: RankEntry;
  private kind: RankKind = 'guild';

  setData(entry: RankEntry, _ranking: RankListResult, kind: RankKind, _extra?: unknown): void {
    this.entry = entry;
    this.kind = kind;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { entry, kind } = this;
    if (!entry) return;
    const ofGuilds = OF_GUILDS.includes(kind);
    const { _guildBanner, _headPrefab, _imgRank, _labRank, _labName, _labServer } = this.$ui;
    _guildBanner.active = ofGuilds;
    _headPrefab.active = !ofGuilds;
    if (ofGuilds) showBanner(_guildBanner, entry);
    else _headPrefab.$headPrefab.setData({ ...entry, showTitle: true, isClickShowInfo: !entry.bRobot });
    const medal = ofGuilds ? undefined : this.rankArr[entry.rank - 1];
    _imgRank.active = medal !== undefined;
    _labRank.active = !medal;
    if (medal) _imgRank.$Sprite.spriteFrame = medal;
    _labRank.$Label.string = `${entry.rank}`;
    _labName.$Label.string = ofGuilds ? (entry.guildName ?? '') : playerName(entry.nickname);
    showServer(_labServer, entry);
    this.showScore(entry);
  }

  private showScore({ integral, integral2 = 0 }: RankEntry): void {
    const { $i18nLabel } = this.$ui._labScore;
    const whole = SCORES[this.kind];
    if (whole) $i18nLabel.init(whole, [wholeScore(integral)]);
    else if (this.kind === GUILD_DUEL) $i18nLabel.init('');
    else $i18nLabel.init('4_wish111', [integral, integral2]);
  }
}
