import { color, Tag } from '@kit';

/**
 * A ready-made element, not a component function, so users embed it in braces.
 */
export default <Tag name="workshopLabActivity" lan="workshop_activity" tint={color.gold} width={58} height={20} />;
