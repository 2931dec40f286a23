/*
 * Lays out the club dialog: the level and its effects at the left, the scores, costs and button
 * for the next level at the right.
 */
import { AmountStrip, color, Dialog, font, List, Text, TextButton } from '@kit';
import { Reminder } from '@/player/Reminder';
import { collectClub } from '@/units/collections/club/collectClub';
import { Scores } from '../pieces';
import { ClubLine } from './clubLine';

/**
 * The right half hangs under _levelUp, so it can be switched as one. ClubLine gets the width of
 * the list, since its own default is 400.
 */
export default (
  <Dialog title="collect_club" width={860} height={560} stays is={collectClub}>
    <Text name="_labLevel" size={44} bold tint={color.gold} x={-210} y={150} />
    <Text name="_labTitle" lan="" size={font.small} tint={color.soft} x={-210} y={100} width={360} />
    <List name="_effects" width={370} height={220} x={-210} y={-30} space={36} cell={<ClubLine width={370} />} />
    <TextButton name="_btnAll" lan="collect_allLevels" width={220} height={52} x={-210} y={-200} />
    <node name="_levelUp" x={210}>
      <Text lan="collect_clubNeeds" size={font.small} tint={color.soft} y={150} width={360} />
      <Scores width={350} y={64} />
      <AmountStrip name="_costs" width={350} y={-60} />
      <TextButton name="_btnUp" lan="collect_clubUp" kind="main" width={240} height={58} y={-136} is={Reminder} />
    </node>
  </Dialog>
);
