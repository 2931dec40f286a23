import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { itemIconMin } from '@/bag/itemIconMin';
import type { WorldDamageRow } from '@/battle/ui/effects/battleBossHurt';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { type HurtTier, tiersFor } from '../mobile_fortress/pveMFHurts';
import { pveMobileFortressHelper } from '../mobile_fortress/pveMobileFortressHelper';
import { pveBossCampaignHelper as boss, type CampaignBattle } from './pveBossCampaignHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveBossCampaignHurtItemPrefab: pveBossCampaignHurtItemPrefab;
  }
}

const [REACHED, AHEAD] = [hex('#ff456a'), hex('#fefefe')];

export const damageRows = (table: 'fb_world_damage' | 'fb_world_damage2', group = 0): WorldDamageRow[] =>
  Invoke.Config.getRowInfos(table).filter((row) => row.group === group);

/** The rewards for all damage together, and how far the player has come. */
export function tiersOf({ type, floor, damage, reward }: CampaignBattle): HurtTier[] {
  const group = pveMobileFortressHelper.getLevel(type, floor)?.damage_reward2;
  return tiersFor(damageRows('fb_world_damage2', group), damage, reward);
}

const isDue = ({ rate, get }: HurtTier): boolean => rate >= 1 && !get;

/** What waits to be claimed, else what comes next; the last one when all is done. */
export const presentTier = (tiers: readonly HurtTier[]): HurtTier | undefined =>
  tiers.find(isDue) ?? tiers.find(({ rate }) => rate < 1) ?? tiers.at(-1);

function claim(): void {
  boss.getTotalReward((getItemList) => {
    getItems.show({ getItemList });
    Invoke.Event.emit(Event.BOSSCAMPAIGN_REWARD);
  });
}

/** A reward for all damage together, to be claimed when it is reached. */
@component('pveBossCampaignHurtRewardPrefab')
export class pveBossCampaignHurtRewardPrefab extends DizaView<HurtTier> {
  protected show(tier: HurtTier): void {
    const { _bar, _hurtNum, _itemIconPrefab, _hurt, _gou, _red, _hurt2 } = this.$ui;
    _bar.$ProgressBar.progress = tier.rate;
    _hurtNum.$Label.string = boss.getHurtStr(tier.hurt);
    const [first] = explained(tier.line.reward);
    if (first) _itemIconPrefab.$itemIconPrefab.setData(first);
    _hurt.active = tier.rate >= 1;
    _gou.active = tier.get;
    _red.active = _hurt2.active = isDue(tier);
  }

  _onHurt2TouchEnd(): void {
    claim();
  }
}

/** The same as a bar, which is claimed by a tap anywhere on it. */
@component('pveBossCampaignHurtItemPrefab')
export class pveBossCampaignHurtItemPrefab extends DizaView<HurtTier> {
  protected show(tier: HurtTier): void {
    const { _bar, _hurtNum, _itemIconMin, _labNum, _gou, _hurt, _touch } = this.$ui;
    _bar.$ProgressBar.progress = tier.rate;
    _hurtNum.$Label.string = boss.getHurtStr(tier.hurt);
    _hurtNum.$Label.color = tier.rate >= 1 ? REACHED : AHEAD;
    const [first] = tier.line.reward;
    if (first) _itemIconMin.getComponent(itemIconMin)!.setData(first);
    _labNum.$Label.string = `${first?.num ?? ''}`;
    _gou.active = tier.get;
    _hurt.active = _touch.active = isDue(tier);
  }

  _onTouchTouchEnd(): void {
    claim();
  }
}
