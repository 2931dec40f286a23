/*
 * Builds the New Year sign-in page by attaching its component to FestivalSignPage.
 */
import { FestivalSignPage } from '@kit';
import { newYearsSignPrefab } from '@/activities/festival/panels/sign/newYearsSignPrefab';

export default <FestivalSignPage is={newYearsSignPrefab} />;
