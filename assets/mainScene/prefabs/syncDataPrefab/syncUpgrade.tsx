/*
 * Builds the upgrade panel: a row of hero busts, a level and its maximum, the costs and a raise
 * button. The number of busts comes from BUSTS in the syncUpgrade module, so the layout follows
 * that value.
 */
import { AmountStrip, color, Frame, font, IconButton, Image, Row, Text, TextButton } from '@kit';
import { type Piece, part, Skeleton, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { syncHero } from '@/units/sync/level/syncHero';
import { BUSTS, syncUpgrade } from '@/units/sync/level/syncUpgrade';

const BUST = { width: 124, height: 166 };

/**
 * The person icon comes before _content, so a hero picture covers it and an empty bust still shows
 * the icon. _light is last, above the rest, and starts inactive.
 */
const Bust = ({ name }: { name: string }): Piece => (
  <Frame look="field" {...BUST} name={name} is={syncHero}>
    <Image path="kit/iconPerson" tint={color.line} width={64} height={64} y={10} />
    <node name="_content" {...BUST}>
      <node name="_img_hero" width={116} height={154}>
        <Sprite />
      </node>
    </node>
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={80} height={24} y={-64}>
      <Text name="_labLevel" size={font.small} bold width={74} />
    </Frame>
    <node name="_light" active={false}>
      <Skeleton />
    </node>
  </Frame>
);

/**
 * Bust names count from 1, so index 0 becomes _syncHero1. _btnUp and _btnUpGray share place, size
 * and text; just the first has the main look and a Reminder.
 */
export default (
  <Frame look="panel" width={590} height={500} is={syncUpgrade}>
    <Text lan="sync_shared" size={font.head} tint={color.soft} y={216} width={440} />
    <IconButton name="_btnAttr" icon="iconHelp" width={44} height={44} x={258} y={214} />
    <Row gap={12} y={104}>
      {Array.from({ length: BUSTS }, (_, i) => (
        <Bust name={`_syncHero${i + 1}`} />
      ))}
    </Row>
    <Text name="_labLevel" size={44} bold tint={color.gold} x={-130} y={-24} />
    <Image path="kit/iconNext" tint={color.soft} width={26} height={26} y={-24} />
    <Text name="_labMax" size={font.title} bold tint={color.soft} x={130} y={-24} />
    <Frame name="_cost" look="field" width={520} height={50} y={-88}>
      <AmountStrip name="_costs" width={500} />
    </Frame>
    <TextButton name="_btnUp" lan="sync_raise" kind="main" width={240} height={60} y={-160}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnUpGray" lan="sync_raise" width={240} height={60} y={-160} />
  </Frame>
);
