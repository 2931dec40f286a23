import { FestivalSignPage } from '@kit';
import { newYearsSignPrefab } from '@/activities/festival/panels/sign/newYearsSignPrefab';

export default <FestivalSignPage title="festival_sign_newYears" is={newYearsSignPrefab} />;
