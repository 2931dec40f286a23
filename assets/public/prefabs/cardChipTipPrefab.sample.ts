import { Invoke } from '@/core/services';
import { cardChipTipPrefab } from '@/units/chips/cardChipTipPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(cardChipTipPrefab)!.setData(Invoke.Config.getRowInfo('tactics_chip_skill', 'skill', 6104)!, 3),
);
