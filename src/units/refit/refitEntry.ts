/*
 * Opens the refit of a unit as a full screen, sparing callers its path and layer.
 */
import { openScreen } from '@/ui/screens/openScreen';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { varkonRefitPrefab } from './varkonRefitPrefab';

export const openRefit = (unit: HeroRecord): void =>
  openScreen<varkonRefitPrefab>('mainScene/prefabs/heroPrefab/varkonRefitPrefab', 'TopFullScreen', unit);
