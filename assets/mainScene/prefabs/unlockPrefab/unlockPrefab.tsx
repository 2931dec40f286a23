/*
 * Announces something newly unlocked, with a picture on the left and a name and explanation beside
 * it. The dialog is not closable by its own means, so closing is up to the code around it.
 */
import { color, Dialog, font, Image, Text } from '@kit';
import { unlockPrefab } from '@/player/unlockPrefab';

export default (
  <Dialog title="unlock_title" box="_img_unlock_bg" width={620} height={290} closable={false} is={unlockPrefab}>
    <Image name="_img_sys_arena" path="kit/white" width={128} height={128} x={-200} y={-24} />
    <Text name="_txt_unlock_name" size={font.head} bold tint={color.gold} align="left" width={340} x={-110} />
    <Text name="_txt_unlock_explain" tint={color.soft} align="left" width={340} x={-110} y={-54} />
  </Dialog>
);
