import type { specialGift } from '@/economy/gifts/special/specialGift';
import { specialGiftHelper } from '@/economy/gifts/special/specialGiftHelper';
import { JumpManager } from '@/player/JumpManager';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { CITY_REDS as REDS } from './cityReds';

/** A button of the main city. */
export interface CityEntry {
  node: string;
  /** The picture's name in mainScene/img/city, and behind "city_" the key of the caption. */
  icon: string;
  open(): void;
  reds?: readonly ReminderProfessionType[];
}

const jump = (id: number) => (): void => JumpManager.jump(id);
const screen = (path: string) => (): void => openWanted(`mainScene/prefabs/${path}`, 'TopFullScreen');
const dialog = (path: string) => (): void => openWanted(`mainScene/prefabs/${path}`, 'Canvas');

/** Opens on the gift that ends first. */
const gifts = (entrance: number) => (): void => {
  const [first] = specialGiftHelper.getGiftMapListByEntrance(entrance).sort((a, b) => a.time - b.time);
  openScreen<specialGift>(
    'mainScene/prefabs/ActivityPrefab/specialGift/specialGift',
    'Canvas',
    first?.giftid,
    entrance,
  );
};

/**
 * What stands where in the main city, in its order on the screen, and what it opens. A new button is one line here
 * and a picture.
 */
export const CITY = {
  /** Along the lower edge. */
  dock: [
    { node: '_btnJijia', icon: 'units', open: jump(12), reds: REDS.units },
    { node: '_btnMujian', icon: 'carrier', open: jump(55), reds: REDS.carrier },
    {
      node: '_btnFormation',
      icon: 'formation',
      open: () => openWanted('battleScene/prefabs/formation/formation', 'TopFullScreen'),
      reds: REDS.formation,
    },
    { node: '_btnBuild', icon: 'recruit', open: jump(10), reds: REDS.recruit },
    { node: '_btnWarehouse', icon: 'bag', open: jump(1), reds: REDS.bag },
    { node: '_btnHandbook', icon: 'handbook', open: jump(27), reds: REDS.handbook },
    { node: '_btnSync', icon: 'sync', open: jump(8), reds: REDS.sync },
    { node: '_btnGuild', icon: 'guild', open: jump(54), reds: REDS.guild },
    { node: '_btnShop', icon: 'shop', open: jump(18), reds: REDS.shop },
    { node: '_btnTask', icon: 'task', open: jump(19), reds: REDS.task },
  ],
  /** Small ones in the upper right corner. */
  corner: [
    { node: '_btnRank', icon: 'rank', open: jump(51), reds: REDS.rank },
    { node: '_btnFriend', icon: 'friend', open: jump(25), reds: REDS.friend },
    { node: '_btnMail', icon: 'mail', open: jump(50), reds: REDS.mail },
    { node: '_btnSetting', icon: 'setting', open: jump(53), reds: REDS.setting },
  ],
  /** At the right, where the player sets out. */
  missions: [
    { node: '_btnPve', icon: 'pve', open: screen('pvePrefab/pvePrefab'), reds: REDS.pve },
    { node: '_btnPvp', icon: 'pvp', open: screen('pvpPrefab/pvpPrefab'), reds: REDS.pvp },
  ],
  /** Each shows only while it has something for the player. */
  offers: [
    { node: '_btnActivity', icon: 'welfare', open: screen('ActivityPrefab/wonderfulActivities/wonderfulActivities') },
    {
      node: '_btn_chaozhisouchong',
      icon: 'firstPay',
      open: dialog('ActivityPrefab/firstPay/firstPay'),
      reds: REDS.firstPay,
    },
    {
      node: '_btn_mrcz',
      icon: 'dailyRecharge',
      open: dialog('ActivityPrefab/dailyRechargePrefab/dailyRechargePrefab'),
      reds: REDS.dailyRecharge,
    },
    { node: '_btn_tehuilibao', icon: 'specialGift', open: gifts(1) },
    { node: '_btn_tehuilibao3', icon: 'starGift', open: gifts(3) },
    { node: '_btn_redGift', icon: 'redGift', open: dialog('ActivityPrefab/redGift/redGiftPreviewPrefab') },
  ],
  /** Beside the player's plate. */
  others: [{ node: '_btnGamePreview', icon: 'preview', open: dialog('gamePreview/gamePreview'), reds: REDS.preview }],
} satisfies Record<string, readonly CityEntry[]>;

export const cityEntries: readonly CityEntry[] = Object.values(CITY).flat();
