/*
 * Pass board with a button for more tasks, 1064 by 606 like the centre frame of `warOrderPrefab`;
 * the button carries a `Reminder`.
 */
import { font, PassBoard, TextButton } from '@kit';
import { warOrderTaskPrefab } from '@/economy/battle_pass/warOrderTaskPrefab';
import { Reminder } from '@/player/Reminder';

export default (
  <node width={1064} height={606} is={warOrderTaskPrefab}>
    <PassBoard />
    <TextButton
      name="_btnAll"
      lan="warOrder_more"
      size={font.small}
      width={140}
      height={44}
      x={130}
      y={268}
      is={Reminder}
    />
  </node>
);
