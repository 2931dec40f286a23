import { Stars } from '@kit';

export default <Stars name="starsMaxPrefabV" type="vertical" size={18} />;
