/*
 * Lays out the link panel: a level, four attribute lines, the costs and the buttons. _btnUp and
 * _btnUpMax have the same place and size, so the second covers the first if both are active.
 */
import { AmountStrip, AttrLine, color, Frame, font, Text, TextButton } from '@kit';
import { part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { syncLink } from '@/units/sync/link/syncLink';

/**
 * Line i sits at 180 - i * 46, which puts _attr1 at 134 and _attr4 at -4, above the costs at -62.
 */
export default (
  <Frame look="panel" width={590} height={500} is={syncLink}>
    <Text name="_labLevel" lan="" size={font.title} bold tint={color.gold} y={212} width={520} />
    <Text lan="sync_link_hint" size={font.small} tint={color.soft} y={176} width={520} />
    {[1, 2, 3, 4].map((i) => (
      <AttrLine name={`_attr${i}`} grows width={530} y={180 - i * 46} />
    ))}
    <AmountStrip name="_costs" width={500} y={-62} />
    <TextButton name="_btnUp" lan="sync_link_raise" kind="main" width={240} height={60} x={-134} y={-130}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnUpMax" lan="sync_link_more" kind="main" width={240} height={60} x={-134} y={-130}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnHeros" lan="sync_link_heroes" width={240} height={60} x={134} y={-130} />
  </Frame>
);
