import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { openOrTell } from '@/ui/screens/openScreen';
import type { HeroRecord } from '@/units/data/HeroRecord';
import './refitRules';

const FEATURE = 1117;
const FIRST_STAR = 11;

/** Whether the unit's screens lead to its refit. */
export const canRefit = ({ id, star, c_isTry }: HeroRecord & { c_isTry?: boolean }): boolean =>
  !c_isTry &&
  star >= FIRST_STAR &&
  Boolean(Invoke.Config.get('awaken')?.getRowsFromColName('id', id).length) &&
  UnlockManager.getInstance().isUnlockByCfgId(FEATURE);

export const openRefit = (unit: HeroRecord): void =>
  openOrTell('mainScene/prefabs/heroPrefab/varkonRefitPrefab', 'TopFullScreen', unit);
