/*
 * Lays out the hero trial dialog: picture on the left, name, state and time on the right, and two
 * buttons below them.
 */
import { color, Dialog, font, RaceAndName, Text, TextButton } from '@kit';
import { rentHeroPrefab } from '@/activities/general/rentHero/rentHeroPrefab';
import { Sprite } from '@/engine';

/**
 * Common to both buttons, which add their own x. At 50 and 270 they are 220 apart, so a width of
 * 200 leaves 20 between them.
 */
const button = { width: 200, height: 56, y: -150 };

export default (
  <Dialog title="city_trial" width={800} height={460} is={rentHeroPrefab}>
    <node name="_img_hero" width={240} height={312} x={-240} y={-20}>
      <Sprite />
    </node>
    <RaceAndName x={110} y={100} />
    <Text name="_labState" lan="" tint={color.soft} align="left" x={-50} y={10} width={400} />
    <Text name="_time" lan="" size={font.head} bold tint={color.gold} align="left" x={-50} y={-50} width={400} />
    <TextButton name="_btnTry" lan="rentHero_try" kind="main" {...button} x={50} />
    <TextButton name="_btnPilot" lan="rentHeroPilot_title" {...button} x={270} />
  </Dialog>
);
