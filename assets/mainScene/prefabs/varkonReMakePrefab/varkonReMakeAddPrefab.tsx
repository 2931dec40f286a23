/*
 * Dialog that lists attributes in a scrolling column of `AttrRow` cells, which the component
 * `varkonReMakeAddPrefab` drives.
 */
import { Dialog, List } from '@kit';
import { varkonReMakeAddPrefab } from '@/units/remake/varkonReMakeAddPrefab';
import { AttrRow } from '../varkonPrefab/varkonHeroAttrPrefab';

/**
 * With 46 per row, the 140-high list shows about three rows at once.
 */
export default (
  <Dialog title="varkon_allAttrs" width={460} height={290} is={varkonReMakeAddPrefab}>
    <List name="_scrollView" width={330} height={140} y={-24} space={46} cell={<AttrRow />} />
  </Dialog>
);
