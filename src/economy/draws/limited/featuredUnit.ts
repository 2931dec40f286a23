import { Invoke } from '@/core/services';
import { openScreen } from '@/ui/screens/openScreen';
import type { handbookInfoPrefab } from '@/units/handbook/handbookInfoPrefab';

const ATLAS_PAGE = 'mainScene/prefabs/handbookPrefab/handbookInfoPrefab';

/** All that is known about the unit of a pool. */
export function openAtlas(id: number | null): void {
  const config = id && Invoke.Config.getRowInfo('heroIndex', 'id', id);
  if (config) openScreen<handbookInfoPrefab>(ATLAS_PAGE, 'TopFullScreen', { config });
}
