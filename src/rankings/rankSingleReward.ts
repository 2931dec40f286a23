import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { showPlace } from './RankRow';
import type { RankRewardBand } from './rankList';

const TITLES: Record<string, string> = { self: 'worldboss_rank_1', cross: 'worldboss_rank_2' };

/** What the places of a ranking bring. */
@component('rankSingleReward')
export class rankSingleReward extends Diza {
  private bands: readonly RankRewardBand[] = [];
  private kind = '';
  private tip = '';
  private tipParam?: string | number;

  /** `kind` "self" or "cross" names whose ranking it is; with any other there is room for a tip. */
  setData(bands: readonly RankRewardBand[], kind = '', tip = '', tipParam?: string | number): void {
    this.bands = bands;
    this.kind = kind;
    this.tip = tip;
    this.tipParam = tipParam;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { _bands, _lblTitle, _help, _desc } = this.$ui;
    _bands.$ScrollViewE.initScrollview(this.bands, 'rankSingleRewardItem');
    const title = TITLES[this.kind];
    if (title) _lblTitle.$i18nLabel.init(title);
    _help.active = this.kind !== '' && !title && this.tip !== '';
    if (_help.active) _desc.$i18nLabel.init(this.tip, this.tipParam === undefined ? [] : [this.tipParam]);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}

/** Some places, and what they bring. */
@component('rankSingleRewardItem')
export class rankSingleRewardItem extends DizaView<RankRewardBand> {
  protected show({ min_rank, max_rank, reward }: RankRewardBand): void {
    const isOne = min_rank === max_rank;
    const last = isOne ? '' : max_rank ? `-${max_rank}` : ' +';
    showPlace(this.$ui, isOne ? min_rank : 0, `${min_rank}${last}`);
    const items = reward.map(({ id, num }) => ({ id, num, isClickShowInfo: true }));
    this.$ui._rewards.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
  }
}
