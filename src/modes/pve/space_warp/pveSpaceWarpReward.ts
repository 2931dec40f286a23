import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { KIND } from './FortStore';
import { type FortWaveRewardEntry, MODELS, type Model, pveSpaceWarpHelper } from './pveSpaceWarpHelper';

/** What all floors of the forts bring, and what of it the player has. */
@component('pveSpaceWarpReward')
export class pveSpaceWarpReward extends PopupView<Model> {
  protected show(model: Model): void {
    const { _btn1, _btn2, _floors } = this.$ui;
    const floors = new Set(MODELS[model].store.rowsOf(KIND).map(({ floor }) => floor));
    (model === 1 ? _btn1 : _btn2).$Toggle.isChecked = true;
    _floors.$ScrollViewE.setScrollviewDatas([...floors], model);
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
