import { NeedNum } from '@kit';

export default <NeedNum name="needNum" />;
