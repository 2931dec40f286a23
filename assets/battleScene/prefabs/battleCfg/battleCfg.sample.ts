/*
 * Previews the battle settings, opened with 'carrier' on a sample line-up.
 */
import { battleCfg } from '@/battle/ui/config/battleCfg';
import { lineUpSample } from '../../../../tools/preview/lineUp';

export default lineUpSample((node) => node.getComponent(battleCfg)!.setData('carrier'));
