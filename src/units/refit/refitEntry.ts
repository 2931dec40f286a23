import { openScreen } from '@/ui/screens/openScreen';
import type { HeroRecord } from '@/units/data/HeroRecord';

export const openRefit = (unit: HeroRecord): void =>
  openScreen('mainScene/prefabs/heroPrefab/varkonRefitPrefab', 'TopFullScreen', unit);
