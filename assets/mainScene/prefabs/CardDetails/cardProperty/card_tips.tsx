/*
 * Lays out a tip with a cancel and a jump button; a long tip shrinks to stay within its box above
 * the buttons.
 */
import { Dialog, font, Row, Text, TextButton } from '@kit';
import { card_tips } from '@/units/results/card_tips';

export default (
  <Dialog title="hero_levelStops" width={600} height={320} is={card_tips}>
    <Text name="_labTip" lan="" size={font.head} width={500} height={100} overflow="shrink" y={16} />
    <Row gap={30} y={-100}>
      <TextButton name="_btnCancel" lan="3_common1" width={190} />
      <TextButton name="_btnJump" lan="hero_goThere" kind="main" width={190} />
    </Row>
  </Dialog>
);
