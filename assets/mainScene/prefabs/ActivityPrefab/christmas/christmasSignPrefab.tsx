import { FestivalSignPage } from '@kit';
import { christmasSignPrefab } from '@/activities/festival/panels/sign/newYearsSignPrefab';

export default <FestivalSignPage title="festival_sign_winter" is={christmasSignPrefab} />;
