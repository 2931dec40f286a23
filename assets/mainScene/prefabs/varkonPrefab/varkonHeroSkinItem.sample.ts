/*
 * Previews a skin cell with the first `hero_skin` row and skin index 1 selected.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  giving(Invoke.Config.getRowInfos('hero_skin')[0], 1, [], { heroSelIndex: 1, idAlias: 'h_1' })(node),
);
