import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager, type Sent } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Emitter } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { onLogin } from '@/net/loginSteps';
import { PlayerEvent } from '@/net/PlayerEvent';
import { asToastPrefab } from '@/player/asToastPrefab';
import type { UserInfo } from '@/player/userInfo';
import type { GuildMatchWarRecord } from '../matched/GuildMatchWar';
import type { GuildWarRecord } from '../war/GuildWarMap';
import type { GuildRecord } from './GuildRecord';
import { Membership } from './guildData';
import { guildHelper } from './guildHelper';

/** All of them belong to members. */
const SCREENS = 'mainScene/prefabs/guildPrefab/';

const emit = <E extends Event>(event: E, ...args: Sent<E>): void =>
  (EventManager.Event as Emitter).emit(event, ...args);

/** One end of a membership may be told by several pushes. */
const membership = ofPlayer({ isOver: false, isTold: false });

function onGuildData(record: GuildRecord): void {
  Invoke.guildData.setData(record);
  membership.isOver = membership.isTold = false;
  emit(Event.GUILD_REFRESH_MEMBER);
  emit(Event.REDGIFT);
}

function onGuildChange(delta: Partial<GuildRecord>): void {
  Invoke.guildData.setChangeData(delta);
  emit(Event.GUILD_UPDATE_FLAG);
  if (!Invoke.userData.getUserInfo().guildId) Invoke.guildData.clearUserGuildLevel();
}

function onGVGChange(delta: GuildWarRecord): void {
  logger.log('GuildWar', '公会战数据变化', delta);
  Invoke.guildData.mergeGuildWarData(delta);
  emit(Event.GUILD_WAR_UPDATE, delta);
}

function onNewGuildChange(delta: GuildMatchWarRecord): void {
  logger.log('GuildWar', '新公会战数据变化', delta);
  Invoke.guildData.mergeGuildNewWarData(delta);
  emit(Event.GUILD_NEW_WAR_UPDATE, delta);
}

/** The player may be anywhere; what belongs to the guild closes. */
function onPlayerChange(change: Partial<UserInfo>): void {
  if (!('guildId' in change) || Invoke.userData.getUserInfo().guildId || membership.isOver) return;
  membership.isOver = true;
  // Those of the guild may have ended with it.
  BattlingDataMgr.doubt();
  tellRemoval();
}

/** For whoever has lost the guild without a wish of his own. */
export function tellRemoval(): void {
  if (membership.isTold || Invoke.guildData.getChange() !== Membership.removed) return;
  membership.isTold = true;
  asToastPrefab.show('4_guild137', [], { noCancel: true, outlivesPages: true }, () => {
    // Another guild may have taken the player since.
    if (Invoke.userData.getUserInfo().guildId) return;
    Invoke.guildData.clearUserGuildLevel();
    emit(Event.GUILD_EXIT);
  });
}

/** From the lowest up, so that none that was taken out of memory shows again. */
function closeScreens(): void {
  for (const screen of Invoke.Loader.getScreens()) {
    if ((screen.__prefabPath ?? screen.___cacheUIPath)?.includes(SCREENS)) screen.destroy();
  }
}

EventManager.Event.on(PlayerEvent.changed, onPlayerChange);
EventManager.Event.on(Event.GUILD_EXIT, closeScreens);
connectorHelper.on('on_guild_data', onGuildData);
connectorHelper.on('on_guild_change', onGuildChange);
connectorHelper.on('new_member_req', () => Invoke.guildData.setApplicationRed(true));
// Without a season they are empty, which servers may leave out.
connectorHelper.on('on_gvg_data', ({ gvgData = {} }: { gvgData?: GuildWarRecord }) =>
  Invoke.guildData.setGuildWarData(gvgData),
);
connectorHelper.on('on_gvg_change', onGVGChange);
connectorHelper.on('on_new_gvg_data', ({ newGVGData = {} }: { newGVGData?: GuildMatchWarRecord }) =>
  Invoke.guildData.setGuildWar2Data(newGVGData),
);
connectorHelper.on('on_new_gvg_change', onNewGuildChange);

onLogin('GUILD', 2, (done) => {
  if (Invoke.userData.getUserInfo().guildId) guildHelper.getMyGuildMsg({}, done);
  else done();
});
