import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { rankPrefab } from '@/rankings/rankPrefab';
import { shopPrefab } from '@/shops/shopPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { pvpColstarData } from './pvpColstarData';

/** What the medals of the war buy. */
const SHOP = 114;

interface StarMapButton {
  node: string;
  open(): void;
  /** The dots on it. */
  reds?: readonly Red[];
}

const dialog = (path: string) => () => openScreen(`mainScene/prefabs/pvpColstar/${path}`, 'Canvas');

/** What the buttons of the star map open. */
export const starMapButtons: readonly StarMapButton[] = [
  { node: '_btnTask', open: dialog('pvpColstarTask/pvpColstarTaskPrefab'), reds: [Red.pvpColstarTask] },
  {
    node: '_btnTurnTable',
    open: dialog('pvpColstarTurnTable/pvpColstarTurnTablePrefab'),
    reds: [Red.pvpColstarTurnTable],
  },
  { node: '_btnShop', open: openShop, reds: [Red.pvpColstarShop] },
  { node: '_btnRank', open: () => rankPrefab.open('pvpColstar_800', 'pvpColstar') },
  { node: '_btnTeams', open: dialog('pvpColstarTeam/pvpColstarTeam') },
  { node: '_btnLog', open: dialog('pvpColstarLog/pvpColstarLog') },
  { node: '_btnBuff', open: dialog('pvpColstarCampBuff/pvpColstarCampBuff') },
  { node: '_btnServers', open: () => openScreen('mainScene/prefabs/crossServer/crossServer', 'TopFullScreen') },
  { node: '_btnMinMap', open: dialog('pvpColstarMinMap/pvpColstarMinMap') },
  { node: '_btnHelp', open: dialog('pvpColstarHelp/pvpColstarHelp'), reds: [Red.pvpColstarHelp] },
];

function openShop(): void {
  pvpColstarData.setTodayOpenShopTag();
  shopPrefab.show(SHOP);
}
