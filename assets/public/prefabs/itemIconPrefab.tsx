import { ItemIcon } from '@kit';

export default <ItemIcon name="itemIconPrefab" />;
