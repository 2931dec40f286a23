import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { KIND } from './FortStore';
import type { WaveRewardEntry } from './pveItemIconPrefab';
import './pveItemIconPrefab';
import { type FortWaveRewardEntry, MODELS, type Model, pveSpaceWarpHelper } from './pveSpaceWarpHelper';

/** Where the bar passes its start and the rewards over it. */
const MARKS = [0, 0.35, 0.68, 1] as const;

/** How full the bar is after some waves, when these bring something. */
export function wayThrough(waves: readonly number[], passed: number): number {
  const marks = [0, ...waves].slice(0, MARKS.length);
  const last = marks.findLastIndex((wave) => wave <= passed);
  const [from, to] = [marks[last], marks[last + 1]];
  if (to === undefined) return MARKS[last];
  return MARKS[last] + ((MARKS[last + 1] - MARKS[last]) * (passed - from)) / (to - from);
}

/** What all floors of the forts bring, and what of it the player has. */
@component('pveSpaceWarpReward')
export class pveSpaceWarpReward extends PopupView<Model> {
  protected show(model: Model): void {
    const { _btn1, _btn2, _floors } = this.$ui;
    const floors = new Set(MODELS[model].store.rowsOf(KIND).map(({ floor }) => floor));
    (model === 1 ? _btn1 : _btn2).$Toggle.isChecked = true;
    _floors.$ScrollViewE.setScrollviewDatas([...floors], model);
    this.updateWaveReward(model);
  }

  /** How far the player is on the present floor, from one reward to the next. */
  private updateWaveReward(model: Model): void {
    const { _labFloor, _labWave, _barWaves, _waves } = this.$ui;
    const { store } = MODELS[model];
    const floor = store.getCurFloorByType(KIND);
    const passed = store.getCurFloorFinishWaveByType(KIND);
    const rewards = pveSpaceWarpHelper.getRewards(model, floor);
    const icons = rewards.map(({ wave: level, reward, isReceive: get }, i): WaveRewardEntry => {
      return { ...reward, level, get, isClickShowInfo: true, last: i === rewards.length - 1 };
    });
    const waves = rewards.map(({ wave }) => wave);
    _labFloor.$i18nLabel.init('13_pveSpaceWarp10', [floor]);
    _labWave.$i18nLabel.init('13_pveSpaceWarp3', [passed, store.getMaxWave()]);
    _barWaves.$ProgressBar.progress = wayThrough(waves, passed);
    _waves.$ScrollViewE.setScrollviewDatas(icons);
  }

  _onBtn1TouchEnd(): void {
    if (this.data !== 1) this.setData(1);
  }

  _onBtn2TouchEnd(): void {
    if (this.data !== 0) this.setData(0);
  }
}

/** A floor with the rewards of its waves. */
@component('pveSpaceWarpRewardNode')
export class pveSpaceWarpRewardNode extends DizaView<number, Model> {
  protected show(floor: number): void {
    const rewards = pveSpaceWarpHelper.getRewards(this.other ?? 0, floor);
    this.$ui._labFloor.$i18nLabel.init('13_pveSpaceWarp10', [floor]);
    this.$ui._rewards.$ScrollViewE.initScrollview(rewards, 'pveSpaceWarpRewardItem');
  }
}

/** The reward of a wave. */
@component('pveSpaceWarpRewardItem')
export class pveSpaceWarpRewardItem extends DizaView<FortWaveRewardEntry> {
  protected show({ wave, reward, isReceive }: FortWaveRewardEntry): void {
    const { _labWave, _rewardItem, _received } = this.$ui;
    _labWave.$i18nLabel.init('13_pveSpaceWarp9', [wave]);
    _rewardItem.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
    _received.active = isReceive;
  }
}
