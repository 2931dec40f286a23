/*
 * Builds the small dot that decipherPrefab.tsx passes on as `ball`.
 */
import { color, Image } from '@kit';

export default <Image name="dpLineBallPrefab" path="kit/dot" tint={color.line} width={14} height={14} />;
