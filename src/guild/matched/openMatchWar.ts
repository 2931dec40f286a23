import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { asToastPrefab } from '@/player/asToastPrefab';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { GUILD_UNLOCKS } from '../core/guildSettings';
import { isEmpty } from '../war/GuildWarData';
import { guildWarHelper } from '../war/guildWarHelper';
import { guildWar2Helper } from './guildWar2Helper';

const SCREEN = 'mainScene/prefabs/guildPrefab/guildwar2/guildWar2Prefab';
const NO_SEASON = '4_wish47';

/** Enters the war against another guild, or tells why and for how long the player can't; `read` runs after a notice. */
export function openMatchWar(read: () => void): void {
  if (AppConst.isTestLAN()) open();
  else if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.GUILD_WAR_NEW)) return;
  else if (UnlockManager.getInstance().isUnlockOrTip(GUILD_UNLOCKS.match)) enter(read);
}

const open = (): void => openWanted(SCREEN, 'TopFullScreen');

function enter(read: () => void): void {
  const war = Invoke.guildData.getGuildWar2Data();
  const { nextStatTime, battlingTime, seasonStartTimestamp, seasonEndTimestamp } = guildWar2Helper.getSeasonTime();
  const { matchDataMap = {}, pvpDataMap = {}, timeRangeArr = [] } = war ?? {};
  const isKnown = nextStatTime > 0 || battlingTime > 0;
  const own = Invoke.guildData.getData()?.guildId;
  const enemy = own && matchDataMap[own];
  const now = Invoke.userData.getServerTime();
  if (timeRangeArr.length === 0) TooltipText.i18nShow(NO_SEASON);
  else if (isEmpty(matchDataMap) || (isKnown && isEmpty(pvpDataMap))) announce(read);
  else if (isEmpty(pvpDataMap[`${own}_${enemy}`]) || isEmpty(pvpDataMap[`${enemy}_${own}`])) {
    tellWait(guildWar2Helper.getNextSeasonTime());
  } else if (now < seasonStartTimestamp) tellWait(seasonStartTimestamp - now);
  else if (now > seasonEndTimestamp) TooltipText.i18nShow(NO_SEASON);
  else open();
}

function announce(read: () => void): void {
  const countdown = guildWar2Helper.getNextSeasonTime();
  const [days, clock] = guildWarHelper.getStrHHmmss(countdown);
  const options = { countdown, noCancel: true, left: true, noRichText: true, size: { width: 560, height: 330 } };
  if (days > 0) asToastPrefab.show('7_guildwar37', [days, clock], options, read);
  else asToastPrefab.show('7_guildwar36', [clock], options, read);
}

function tellWait(ms: number): void {
  const [days, clock] = guildWarHelper.getStrHHmmss(ms);
  if (days > 0) TooltipText.i18nShow('7_guildwar31', [days, clock]);
  else TooltipText.i18nShow('7_guildwar12', [clock]);
}
