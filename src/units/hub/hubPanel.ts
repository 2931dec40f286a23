import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import type { HelpText } from '@/ui/overlays/Help';
import type { ListedUnit } from './varkonItem';

/** What the second page of the hub shows. */
export enum PageViewType {
  HeroNormal = 0,
  HeroEquipAndUpgrade = 1,
  HeroUpgradeStar = 2,
  HeroReform = 3,
  HeroHandBookInfo = 4,
  HeroAwake = 5,
}

/** The nodes of the hub that hold panels. */
export type HubArea = '_node_upStar' | '_node_reform' | '_node_awake' | '_node_handbook' | '_node_handbookInfo';

/** A panel on the second page of the hub. */
export interface HubPanel {
  /** The prefab; its component of the same name is given the unit's key with `setData`. */
  path: string;
  view: PageViewType;
  area: HubArea;
  /** The tab that leads to it; the panel then stands beside what the unit wears. Others have the page for themselves. */
  tab?: '_toggle2' | '_toggle3' | '_toggle4' | '_toggle5';
  /** The text key on its tab. */
  lan?: string;
  /** Whether the unit has any use for it; always unless said. */
  isOffered?(unit: ListedUnit): boolean;
  /** What it is given instead of the unit's key. */
  dataOf?(unit: ListedUnit): unknown;
  /** What there may be to do for the unit, told by a red dot on the tab. */
  reds?: readonly ReminderProfessionType[];
  /** Explains it behind a button of the hub. */
  help?: HelpText;
}

/**
 * Files named `*.hub.ts` bring the panels, wherever they are. The hub follows the unit that is selected, and hands it to
 * those with a tab; the others have choices of their own.
 *
 *     export default hubPanel({ path: 'mainScene/prefabs/…', view: PageViewType.HeroAwake, area: '_node_awake', … });
 */
export const hubPanel = (panel: HubPanel): HubPanel => panel;
