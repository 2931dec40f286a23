import { Invoke } from '@/core/services';
import { DrawKind, type SummonRow } from '@/economy/draws/drawTypes';
import { buildLimitHelper } from '@/economy/draws/limited/buildLimitHelper';
import { openAtlas } from '@/economy/draws/limited/featuredUnit';
import { limitHelp } from '@/economy/draws/limited/limitHelp';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { showOwnRank } from '@/rankings/ownPlace';
import type { RankRewardBand } from '@/rankings/rankList';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { activityRows } from '@/timed/activityRows';
import { askToOpen } from '@/ui/askToOpen';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Help } from '@/ui/overlays/Help';
import { openScreen } from '@/ui/screens/openScreen';
import { showPortrait } from '@/units/cells/showPortrait';
import { ActivityPoolPanel } from './ActivityPoolPanel';
import { poolState } from './activityPool';
import type { buildActivityLimitExchangePrefab } from './buildActivityLimitExchangePrefab';

declare module '@/core/tables' {
  interface Tables {
    /** What the places bring, and how many draws each of the first three takes. */
    summonRankReward: RankRewardBand & { id: number; order: number; needed_times: number };
  }
}

const RANKING = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';
const PLACES = [1, 2, 3];

/** A pool among the activities that favours one unit. */
@component('buildActivityLimitPrefab')
export class buildActivityLimitPrefab extends ActivityPoolPanel {
  protected readonly kind = DrawKind.limitActivity;
  protected readonly reds = [Red.buildLimit10, Red.buildLimitGift, Red.buildLimit] as const;

  protected isFree(): boolean {
    return buildLimitHelper.isFree(this.activityId) || this.isDailyFree();
  }

  protected get subject(): string {
    return Invoke.Card.GetNameById(this.pool!.hero_show);
  }

  protected showSubject(pool: SummonRow): void {
    showPortrait(pool.hero_show, this.$ui._lihuiSpine, this.$ui._imgHeroStand);
    this.showGuarantee(pool);
    this.showPodium(pool);
  }

  /** Guarantees are pairs of a number of draws and a drop. */
  private showGuarantee({ summon_affdrop }: SummonRow): void {
    const { _informationBg, _hero_name2, _drawcardNum } = this.$ui;
    _informationBg.active = summon_affdrop.length > 0;
    if (!_informationBg.active) return;
    const { count = 0, countIndex = 0 } = poolState(this.activityId);
    const [sure] = Invoke.Bag.getRewardsByDropGroupId(summon_affdrop[countIndex * 2 + 1] ?? 0);
    const name = sure ? Invoke.Bag.GetNameById(sure.id) : '';
    const left = Math.max(0, (summon_affdrop[countIndex * 2] ?? 0) - count);
    _hero_name2.$i18nLabel.init(name);
    _drawcardNum.$i18nLabel.init('draws_sureWithin', [left, `<LAN>${name}</LAN>`]);
  }

  // ---- The ranking of those who draw most

  private showPodium({ rank_reward }: SummonRow): void {
    const { _rankLayer, _myRank } = this.$ui;
    _rankLayer.active = Boolean(rank_reward);
    if (!rank_reward) return;
    for (const { order, needed_times } of this.bands) {
      if (PLACES.includes(order)) this.$ui[`_level${order}`].$i18nLabel.init('11_build15', [needed_times]);
    }
    const { type } = ActivityHelper.getActivityInfoById(this.activityId)!;
    askUntilKnown(this, (answered) =>
      ActivityHelper.requestRank123(type, this.activityId, 3, ({ result: { rankList = [], rank } }) => {
        if (!answered()) return;
        for (const place of PLACES) {
          const entry = rankList.find((one) => one.rank === place);
          this.$ui[`_name${place}`].active = Boolean(entry);
          this.$ui[`_level${place}`].active = !entry;
          this.$ui[`_name${place}`].$Label.string = entry ? playerName(entry.nickname) : '';
        }
        showOwnRank(_myRank, rank);
      }),
    );
  }

  private get bands() {
    return activityRows(this.activityId, 'summonRankReward');
  }

  _onBtnDetailTouchEnd(): void {
    const { type } = ActivityHelper.getActivityInfoById(this.activityId)!;
    askToOpen((isWanted) =>
      ActivityHelper.requestRank123(type, this.activityId, undefined, ({ result }) => {
        if (!isWanted() || !result.rankList) return;
        const { rankList, rank, integral, integral2 } = result;
        const showTipParms = this.bands.find(({ order }) => order === 3)?.needed_times ?? '';
        const own = { rank, integral, integral2, showRewards: true, showTip: '11_activity58', showTipParms };
        openScreen<rankSinglePrefab>(RANKING, 'TopFullScreen', rankList, this.bands, own, {
          scoreName: '11_activity56',
          helpText: '',
        });
      }),
    );
  }

  // ---- Other buttons

  _onInfoHelpTouchEnd(): void {
    const [strText, paramsText] = limitHelp(this.activityId);
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true, paramsText });
  }

  _onBtnSeeHeroTouchEnd(): void {
    openAtlas(this.pool!.hero_show);
  }

  _onBtnHeroTestBattleTouchEnd(): void {
    JumpManager.cmdOpen(`tryUnit,${this.pool!.hero_show}`);
  }

  _onBtnExchangeTouchEnd(): void {
    const path = 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildActivityLimitExchangePrefab';
    openScreen<buildActivityLimitExchangePrefab>(path, 'Canvas', this.activityId);
  }
}
