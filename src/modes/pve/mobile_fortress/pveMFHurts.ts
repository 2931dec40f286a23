import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { BossTiers } from '@/battle/ui/effects/BossTiers';
import type { WorldDamageRow } from '@/battle/ui/effects/battleBossHurt';
import { tierShares } from '@/battle/ui/effects/bossDamage';
import { leaderOf } from '@/battle/ui/effects/monsterSigns';
import { CharTool } from '@/core/CharTool';
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, hex } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import { getLocalRankList, type RankEntry, wholeScore } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { ownEntry } from '@/rankings/showRanking';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { pveMobileFortressHelper as fortress } from './pveMobileFortressHelper';

const [REACHED, AHEAD] = [hex('#ff456a'), hex('#fefefe')];

/** A reward for damage, and how far the player has come towards it. */
export interface HurtTier {
  index: number;
  hurt: number;
  rate: number;
  line: WorldDamageRow;
  get: boolean;
}

export function tiersFor(rows: readonly WorldDamageRow[], damage: number, paid: readonly number[] = []): HurtTier[] {
  const limits = rows.map(({ hurt }) => hurt);
  const shares = tierShares(limits, damage);
  return rows.map((line, index) => {
    return { index, hurt: line.hurt, rate: shares[index], line, get: paid.includes(line.id) };
  });
}

/** A tier of damage; a tap shows what it brings. */
@component('pveMFHurtItemPrefab')
export class pveMFHurtItemPrefab extends DizaView<HurtTier> {
  protected show({ hurt, rate, get }: HurtTier): void {
    const { _bar, _hurtNum, _hurt2, _gou } = this.$ui;
    const isReached = rate >= 1;
    _bar.$ProgressBar.progress = rate;
    _hurtNum.$Label.string = CoinTool.damage(hurt);
    _hurtNum.$Label.color = isReached ? REACHED : AHEAD;
    _hurt2.active = isReached;
    _gou.active = get;
  }

  _onTouchTouchEnd(): void {
    Invoke.Event.emit(Event.PVEMF_CLOSE_REWARD, { index: this.data!.index, obj: this.node });
  }
}

/** The damage of the present battle, on its way through the tiers. */
@component('pveMFHurtsPrefab')
export class pveMFHurtsPrefab extends BossTiers {
  start(): void {
    super.start();
    const limits = fortress.getTiers(true).map(({ hurt }) => hurt);
    this.follow(limits, Event.battle_damage_pve_fortress);
    const { pveSubType = 0, pveFloor = 0 } = parseMapId(BattleInfoMgr.getCurBattleSceneMapId())?.pveInfo ?? {};
    const boss = leaderOf(fortress.getLevel(pveSubType, pveFloor)?.unit_id ?? 0);
    const head = Invoke.Config.getRowAttr('monster', 'bid', boss, 'head', true);
    if (head) Invoke.Loader.loadSpriteFrame(`$bundleBattle/bossHPHead/${head}`, this.$ui._head.$Sprite);
  }
}

interface FortressResult {
  damage?: number;
  rewards?: readonly ItemAmount[];
  todayHurt?: number;
}

/** The ranking as the first result of the week has brought it; later ones reckon on. */
const known = ofPlayer({} as { week?: number; list: readonly RankEntry[]; rank: number; score: number });
const FULL_LIST = 100;

/** After a battle: its damage, what comes next, and how the player's place may have changed. */
@component('pveMFResulttPrefab')
export class pveMFResulttPrefab extends DizaView<FortressResult> {
  protected show({ damage = 0 }: FortressResult): void {
    const { _nowHurt, _nextReword, _newRecord } = this.$ui;
    _nowHurt.$Label.string = wholeScore(damage);
    _nextReword.active = _newRecord.active = false;
    const week = TimeTool.getLastWeekServerRefreshTime();
    if (known.week === week) {
      this.showNext();
      this.estimate(known.list, damage);
      return;
    }
    getLocalRankList({ type: RankType.fortress }, (ranking) => {
      const { rank = 0, integral } = ownEntry(ranking);
      Object.assign(known, { week, list: ranking.rankList, rank, score: Number(integral) });
      this.showNext();
    });
  }

  @isComponentValid()
  private showNext(): void {
    const { rewards = [], todayHurt = 0 } = this.data!;
    const next = fortress.getTiers(true).find(({ hurt }) => hurt > known.score);
    const { _nextReword, _nextHurt, _maxHurt, _itemLayer } = this.$ui;
    _nextReword.active = rewards.length === 0 && next !== undefined;
    if (!_nextReword.active) return;
    _nextHurt.$i18nLabel.init('4_FORTRESS20', [next!.hurt]);
    _maxHurt.$i18nLabel.init('4_FORTRESS21', [wholeScore(todayHurt)]);
    _itemLayer.$ScrollViewE.initScrollview(explained(next!.show_items.slice(0, 2)), 'itemIconPrefab');
  }

  /** The server settles the ranking later. */
  private estimate(list: readonly RankEntry[], damage: number): void {
    const old = known.rank;
    known.score += damage;
    const beaten = [...list].sort((a, b) => a.rank - b.rank).find(({ integral }) => Number(integral) < known.score);
    const rank = beaten?.rank ?? (list.length < FULL_LIST ? list.length + 1 : 0);
    if (beaten && old > 0 && old <= rank) return;
    const { _newRecord, _rank, _add } = this.$ui;
    _newRecord.active = true;
    _rank.$Label.string = `${rank}`;
    _add.$Label.string = `${beaten && old > 0 ? old - rank : CharTool.selectFrom(1, 100)}`;
    known.rank = rank;
  }
}
