/*
 * A bare star condition without a component; whoever creates it must fill it.
 */
import { StarCondition } from '@kit';

export default <StarCondition />;
