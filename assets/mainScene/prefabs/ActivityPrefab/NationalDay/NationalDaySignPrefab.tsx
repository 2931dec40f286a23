/*
 * Binds the kit's festival sign page to the class from `newYearsSignPrefab`.
 */
import { FestivalSignPage } from '@kit';
import { NationalDaySignPrefab } from '@/activities/festival/panels/sign/newYearsSignPrefab';

export default <FestivalSignPage is={NationalDaySignPrefab} />;
