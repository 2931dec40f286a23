/*
 * Announces an unlocked skill in a small dialog without buttons, created with `closable` off. The
 * picture is fixed and ends at x -136, and the three texts start together at -110.
 */
import { color, Dialog, font, Image, Text } from '@kit';
import { meritoriousCaptainUnlockPrefab } from '@/fleet/merit/rank/meritoriousCaptainUnlockPrefab';

export default (
  <Dialog box="_img_unlock_bg" width={620} height={240} closable={false} is={meritoriousCaptainUnlockPrefab}>
    <Image path="$bundleRes/public/img/tacticsIcon/tactics6" width={128} height={128} x={-200} />
    <Text lan="merit_unlocked" size={font.small} tint={color.soft} align="left" width={340} x={-110} y={54} />
    <Text name="_skillName" lan="" size={font.title} bold tint={color.gold} align="left" width={340} x={-110} y={12} />
    <Text name="_txt_unlock_explain" lan="" tint={color.soft} align="left" width={340} x={-110} y={-40} />
  </Dialog>
);
