import { ItemNum } from '@kit';

export default <ItemNum name="itemNum" />;
