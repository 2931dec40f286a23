/*
 * Lays out the page for sending red envelopes: the envelope picture on the left, the settings and
 * buttons on the right. Two audience buttons choose between everyone and the guild, and come from
 * one helper.
 */
import { ActivityPage, color, Frame, font, Image, Rich, Row, Text, TextButton } from '@kit';
import { redGiftPrefab } from '@/activities/general/redGift/redGiftPrefab';
import { Button, type Piece, part, picture, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

const SIZE = { width: 210, height: 54 };

/**
 * Makes one audience button. btnBgSelect is the highlight, as large as the button itself, and the
 * label comes after it to stay readable on top. Both buttons use the same child names and differ
 * in their own name and text.
 */
const audience = (name: string, lan: string): Piece => (
  <Frame name={name} look="buttonPlain" border={16} {...SIZE}>
    {part(Button)}
    <node name="btnBgSelect" {...SIZE}>
      <Sprite spriteFrame={picture('kit/tab')} type="sliced" border={[0, 0, 0, 4]} />
    </node>
    <Text name="label" lan={lan} size={font.body} bold width={190} />
  </Frame>
);

/**
 * The right side is centred at x 160. The audience row is 2 * 210 + 20 = 440 wide, so it starts at
 * -60, where the left-aligned texts start too.
 */
export default (
  <ActivityPage title="redGift_title" text="redGift_text" time="_timeCoutdown" is={redGiftPrefab}>
    <node name="_main" width={1000} height={524}>
      <Image path="kit/glow" tint={{ ...color.gold, a: 90 }} width={420} height={300} x={-300} y={20} />
      <Image path="mainScene/img/city/redGift" width={230} height={230} x={-300} y={30} />
      <Text name="_limietLabel" lan="" size={font.small} tint={color.soft} x={-300} y={-130} width={340} />
      <Rich name="_desc" size={font.body} align="left" width={520} x={-60} y={130} />
      <Text lan="redGift_audience" size={font.body} bold align="left" x={-60} y={40} />
      <Row gap={20} x={160} y={-14}>
        {audience('_btnAllPeople', 'redGift_all')}
        {audience('_btnAllGuild', 'redGift_guild')}
      </Row>
      <Text name="_sendNum" lan="" size={font.body} bold tint={color.gold} x={160} y={-84} width={440} />
      <TextButton name="_btnSend" lan="redGift_send" kind="main" width={260} height={62} x={160} y={-142}>
        {part(Reminder)}
      </TextButton>
      <Row gap={20} x={160} y={-214}>
        <TextButton name="_btnPreview" lan="redGift_grab" size={font.small} width={170} height={46} />
        <TextButton name="_btnRecord" lan="redGift_record" size={font.small} width={170} height={46} />
      </Row>
    </node>
  </ActivityPage>
);
