/*
 * Builds the screen for draws by element: one card for each entry of ELEMENTS, with its light,
 * icon, name and ticket count, and one draw button for all.
 */
import { color, Fill, Frame, font, Image, ItemNum, Text, TextButton } from '@kit';
import { buildAttributePrefab } from '@/economy/draws/elements/buildAttributePrefab';
import { part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ELEMENTS } from './elements';

/**
 * Cards stand 190 apart, so a width of 178 leaves 12 between them. The third card lands at -264 +
 * 2 * 190 = 116, the x of the heading and the button. Ticket names count from 1: the first card
 * has _ticket1.
 */
const CARD = { width: 178, height: 330 };

export default (
  <node width={1280} height={720} is={buildAttributePrefab}>
    <Fill />
    <Text lan="draws_elementHint" size={font.head} bold outline={color.deep} width={900} x={116} y={216} />
    {ELEMENTS.map(({ tint, icon, lan }, i) => (
      <Frame look="row" {...CARD} x={-264 + i * 190} y={10}>
        <Image path="mainScene/img/buildPrefab/light" tint={tint} width={260} height={260} y={40} />
        <Image path={icon} width={120} height={120} y={46} />
        <Text lan={lan} size={font.head} bold tint={tint} y={-56} width={160} />
        <ItemNum name={`_ticket${i + 1}`} y={-118} />
      </Frame>
    ))}
    <TextButton name="_btnDraw" lan="4_wish59" kind="main" size={font.head} width={260} height={64} x={116} y={-270}>
      {part(Reminder)}
    </TextButton>
  </node>
);
