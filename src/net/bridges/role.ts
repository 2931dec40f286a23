import { DIAMOND } from '@/core/currency';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { overlays } from '../overlays';
import type { PayId } from './bridge';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** 0 or missing until the role has a name. */
    bCreateRole: number;
    /** Everything the player ever paid. */
    payTotalAmount: number;
  }
}

/** A product of table `pay`. */
export interface PayRow {
  id: number;
  /** The name that the publisher's payment shows. */
  info: string;
  info_upload: string;
  /** What the stores call the product: in the iOS packages 1 and 2, on H5 pages and on Android. */
  ios1: string;
  ios2: string;
  ios10: string;
  android1: string;
}

declare module '@/core/tables' {
  interface Tables {
    pay: PayRow;
  }
}

/** What other features know of the role; each puts its look-up here. */
export const roleFacts = {
  /** The name or text key of the player's server. */
  serverName: (): string => '',
  guild: (): { guildId: number; name: string } | null => null,
};

/** The player as publishers hear of him, at this moment. */
export function getRole() {
  const info = Invoke.userData.getUserInfo();
  const { userId = 0, uid = '', nickname = '', level = 0, vip = 0, gender = '0', createTime = 0, combat = 0 } = info;
  const serverName = roleFacts.serverName();
  const guild = roleFacts.guild();
  return {
    userId,
    uid,
    nickname,
    level,
    vip,
    gender,
    createTime,
    combat,
    totalCombat: Invoke.userData.getPlayerTotalCombat(),
    payTotalAmount: info.payTotalAmount ?? 0,
    serverId: Invoke.userData.getGameId(),
    serverName,
    /** The server's name in the player's language. */
    serverLabel: i18nMgr._getLabel(serverName),
    diamonds: Invoke.Bag.getPropertyCount(DIAMOND),
    guildId: guild?.guildId ?? '',
    guildName: guild?.name ?? '',
  };
}

/** The form in which several publishers take the role. */
export function getRoleTexts() {
  const { serverId, serverName, userId, nickname, level, vip } = getRole();
  return {
    serverId: String(serverId),
    serverName,
    roleId: String(userId),
    roleName: nickname,
    roleLevel: String(level),
    vipLevel: String(vip),
  };
}

/** The player can't pay for it here, and has been told so. */
export class Unpayable extends Error {}

const UNSOLD = 'pay_unsold';
i18nMgr.addOwnTexts({ [UNSOLD]: ['当前版本无法购买此商品', 'This can’t be bought in this version of the game'] });
export const tellUnsold = (): unknown => overlays.toast(UNSOLD);

/** What is sold under a pay id; nothing may be ordered of which the store doesn't know. */
export function getProduct(payId: PayId, storeId?: keyof PayRow): PayRow {
  const row = Invoke.Config.getRowInfo('pay', 'id', payId);
  if (row && (!storeId || row[storeId])) return row;
  tellUnsold();
  throw new Unpayable(`product ${payId} has no ${storeId ? `"${storeId}"` : 'row'}`);
}

/** A price in cents as whole units, such as "6.00". */
export const asPrice = (cents: number): string => (cents / 100).toFixed(2);
