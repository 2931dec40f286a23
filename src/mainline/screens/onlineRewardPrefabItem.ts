import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { type OnlineReward, OnlineState, onlineRewardHelper } from './onlineRewardHelper';

const WAITING = hex('#FFFFFF');
const REACHED = hex('#3477A1');

/** One of the times that bring a reward. */
@component('onlineRewardPrefabItem')
export class onlineRewardPrefabItem extends DizaView<OnlineReward, { onlineMinute: number }> {
  protected show({ id, time, reward }: OnlineReward): void {
    const { _txtTime, _itemIconPrefab, _gou, _imgNormal, _imgCanGet, _red } = this.$ui;
    _txtTime.$i18nLabel.init('1_online_5', [Math.max(1, Math.floor(time / 60))]);
    if (reward[0]) _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    const state = onlineRewardHelper.getRewardState(id, this.other?.onlineMinute);
    const isWaiting = state === OnlineState.waiting;
    _gou.active = state === OnlineState.claimed;
    _imgNormal.active = isWaiting;
    _imgCanGet.active = !isWaiting;
    _red.active = state === OnlineState.claimable;
    _txtTime.$Label.color = isWaiting ? WAITING : REACHED;
  }
}
