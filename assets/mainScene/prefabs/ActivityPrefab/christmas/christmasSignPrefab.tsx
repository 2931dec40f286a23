/*
 * Binds the shared festival sign page to the christmas component.
 */
import { FestivalSignPage } from '@kit';
import { christmasSignPrefab } from '@/activities/festival/panels/sign/newYearsSignPrefab';

export default <FestivalSignPage is={christmasSignPrefab} />;
