/*
 * Shows a person icon over a searching text; neither is given a name for pvpTopPK to look up.
 */
import { color, Dialog, font, Image, Text } from '@kit';
import { pvpTopPK } from '@/modes/arena/pvpTopPK';

export default (
  <Dialog width={520} height={300} is={pvpTopPK}>
    <Image path="kit/iconPerson" tint={color.accent} width={110} height={110} y={30} />
    <Text lan="arena_searching" size={font.head} bold y={-70} />
  </Dialog>
);
