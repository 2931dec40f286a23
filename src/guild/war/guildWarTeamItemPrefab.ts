import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { asName } from '@/player/playerName';
import '@/fleet/carrier/core/CarrierManager';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import type { UserBaseData } from '@/social/UserPages';
import { Position } from '../core/GuildRecord';

const OFFICER = hex('#ffa800');
const MEMBER = hex('#ffffff');

/** A member of the guild who is a commander, or wants to be one. */
export interface WarMember {
  userId: number;
  user: UserBaseData;
}

@component('guildWarTeamItemPrefab')
export class guildWarTeamItemPrefab extends DizaView<WarMember> {
  override start(): void {
    // Lists stay as they are while the same members are in them.
    Invoke.Event.on(EventKeyEnum.GUILD_UPDATE_FLAG, this.updateUI, this);
    super.start();
  }

  protected show({ userId, user }: WarMember): void {
    const { _headPrefab, _userName, _profession, _img_carrierJx } = this.$ui;
    const { flag, headFrame, nickname, userStep = 1 } = user;
    _headPrefab.$headPrefab.setData({ flag, headFrame, userId, isClickShowInfo: true });
    _userName.$i18nLabel.init(asName(nickname));
    const position = Invoke.guildData.getData()?.userMap[userId]?.position ?? Position.member;
    _profession.$i18nLabel.init(Invoke.guildData.getI18nKeyByPosition(position));
    _profession.$Label.color = position === Position.member ? MEMBER : OFFICER;
    Invoke.Loader.loadSpriteFrame(Invoke.Carrier.GetDatasByStepIcon(`${userStep}`), _img_carrierJx.$Sprite);
  }
}
