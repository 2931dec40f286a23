/*
 * Reuses `ResetCamp` for the study, with a named mask and a diamond counter added.
 */
import { ItemNum } from '@kit';
import { commanderStudyResetPrefab } from '@/fleet/commander/study/commanderStudyResetPrefab';
import { ResetCamp } from '../commander/commanderResetPrefab';

/**
 * Must match the node names that `commanderStudyResetPrefab` looks for.
 */
const names = {
  picture: '_img_camp',
  level: '_txt_currLv',
  priceIcon: '_img_moneySp',
  price: '_txt_moneyNum',
  cancel: '_btn_cancel',
  confirm: '_btn_qure',
};

export default (
  <ResetCamp names={names} mask="_img_bg" is={commanderStudyResetPrefab}>
    <ItemNum name="_itemNumDiamond" x={-214} y={202} />
  </ResetCamp>
);
