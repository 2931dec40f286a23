/*
 * Builds a festival sign page whose component comes from the newYearsSignPrefab module.
 */
import { FestivalSignPage } from '@kit';
import { soSignPrefab } from '@/activities/festival/panels/sign/newYearsSignPrefab';

export default <FestivalSignPage is={soSignPrefab} />;
