/*
 * A single 138 by 48 text button, exported without a caption or component.
 */
import { TextButton } from '@kit';

export default <TextButton name="guildOperationBtnPrefab" width={138} height={48} size={17} />;
