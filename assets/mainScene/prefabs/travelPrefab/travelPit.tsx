/*
 * Shows the pits a player can open: lamps on top, the pit with its animation in the middle and the
 * counts below. `_btnBox` lies over picture and animation and takes the taps for both.
 */
import { color, Dialog, font, Image, Rich, Text } from '@kit';
import { travelPit } from '@/economy/travel/pit/travelPit';
import { Button, Skeleton } from '@/engine';
import { Lamps } from './lamps';

/**
 * `_richTextClickTip` and `_richTextLeftNum` occupy the same line, so they are readable only one
 * at a time.
 */
export default (
  <Dialog title="travel_pits" width={760} height={560} is={travelPit}>
    <Lamps y={170} />
    <Image path="mainScene/img/travelPrefab/pit" width={200} height={200} y={10} />
    <node name="_spine" y={10} scaleX={1.2} scaleY={1.2}>
      <Skeleton path="spine/uiSpine/travel_pit" animation="stand" loop />
    </node>
    <node name="_btnBox" width={280} height={220} y={20}>
      <Button />
    </node>
    <Text lan="travel_pitsOpen" size={font.small} tint={color.soft} align="right" x={0} y={-130} />
    <Text name="_txtNum" size={font.head} bold tint={color.gold} align="left" x={10} y={-130} />
    <Rich name="_richTextClickTip" lan="travel_pitClick" tint={color.accent} y={-168} width={640} />
    <Rich name="_richTextLeftNum" tint={color.accent} y={-168} width={640} />
    <Rich name="_richTextGetTip" size={font.small} tint={color.soft} y={-220} width={680} />
  </Dialog>
);
