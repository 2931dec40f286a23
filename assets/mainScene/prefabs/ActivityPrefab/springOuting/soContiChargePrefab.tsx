/*
 * Borrows the NationalDay charge page and gives it a springOuting background picture.
 */
import { ChargePage } from '../NationalDay/charge';

export default <ChargePage picture="mainScene/img/activity/springOuting/contiCharge_bg" />;
