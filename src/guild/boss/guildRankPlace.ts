import { component, type Node } from '@/engine';
import { serverListHelper } from '@/net/login/serverListHelper';
import { playerName } from '@/player/playerName';
import { type RankEntry, wholeScore } from '@/rankings/rankList';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import '../core/guildBanner';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildRankPlace: guildRankPlace;
  }
}

interface Place {
  /** `null` if the place is free, nothing as long as that isn't known. */
  entry?: RankEntry | null;
  ofGuilds?: boolean;
  /** The text key of the score. */
  score: string;
}

/** A place of honour in a ranking. The kit has it as `RankPlace`. */
@component('guildRankPlace')
export class guildRankPlace extends DizaView<Place> {
  protected show({ entry, ofGuilds = false, score }: Place): void {
    const { _vacant, _guildBanner, _headPrefab, _labName, _labServer, _labScore } = this.$ui;
    _vacant.active = entry === null;
    _guildBanner.active = Boolean(entry?.guildFlag) && ofGuilds;
    _headPrefab.active = Boolean(entry) && !ofGuilds;
    const name = ofGuilds ? entry?.guildName : entry && playerName(entry.nickname);
    _labName.$Label.string = name ?? '';
    if (!entry) {
      _labServer.$Label.string = '';
      _labScore.$i18nLabel.init(entry === null ? '4_activity8' : '');
      return;
    }
    if (ofGuilds) showBanner(_guildBanner, entry);
    else _headPrefab.$headPrefab.setData({ ...entry, isClickShowInfo: true });
    showServer(_labServer, entry);
    _labScore.$i18nLabel.init(score, [wholeScore(entry.integral)]);
  }
}

export const showBanner = (banner: Node, { guildId, guildFlag }: RankEntry): void =>
  banner.$guildBanner.setData({ guildId, flag: guildFlag });

export const showServer = (label: Node, { gameId = 0 }: RankEntry): void =>
  label.$i18nLabel.init('4_wish110', [`<LAN>${serverListHelper.getServerNameById(gameId)}</LAN>`]);
