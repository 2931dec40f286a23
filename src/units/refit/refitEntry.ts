import { openOrTell } from '@/ui/screens/openScreen';
import type { HeroRecord } from '@/units/data/HeroRecord';

export const openRefit = (unit: HeroRecord): void =>
  openOrTell('mainScene/prefabs/heroPrefab/varkonRefitPrefab', 'TopFullScreen', unit);
