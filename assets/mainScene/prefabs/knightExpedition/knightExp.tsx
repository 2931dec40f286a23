/*
 * Lays out the expedition's entry screen, with one card for each key of EXPEDITION. The order of
 * the keys decides the place of a card, and the key also names its node, text and picture.
 */
import { color, Frame, font, HomeButton, Image, ItemNum, Screen, Text, TextButton } from '@kit';
import { Button, type Piece, part } from '@/engine';
import { EXPEDITION, knightExp } from '@/modes/challenge/knight/knightExp';
import { Reminder } from '@/player/Reminder';
import { Unlock } from '@/player/Unlock';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

const CARD = { width: 376, height: 282 };
const INNER = { width: CARD.width - 16, height: CARD.height - 16 };

/**
 * Three cards to a line: place 4 gives x = 394 * (4 % 3 - 1) = 0 and y = -178. There are two
 * lines, so a seventh card would land on the fourth. The picture's name is the key without its
 * first four characters.
 */
const Entrance = ({ name, place }: { name: keyof typeof EXPEDITION; place: number }): Piece => (
  <Frame name={name} look="window" {...CARD} x={394 * ((place % 3) - 1)} y={place < 3 ? 122 : -178}>
    {[part(Button), part(ButtonScaler), part(Reminder), part(Unlock, { cfgId: EXPEDITION[name].unlockId })]}
    <Image path={`mainScene/img/knightExpedition/bg/${name.slice(4)}`} {...INNER} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={INNER.width} height={52} y={-104}>
      <Text lan={`knight${name}`} size={font.head} bold width={320} />
    </Frame>
  </Frame>
);

const bar = (
  <>
    <TextButton name="_btnTask" lan="knight_tasks" size={font.small} width={140} height={48} x={150} y={-36} />
    <ItemNum name="_itemNumGold" x={320} y={-36} />
    <ItemNum name="_itemNumDiamond" x={490} y={-36} />
    <HomeButton />
  </>
);

export default (
  <Screen title="5_knightExp_1" background="public/img/bg/deck" bar={bar} is={knightExp}>
    {(Object.keys(EXPEDITION) as (keyof typeof EXPEDITION)[]).map((name, place) => (
      <Entrance name={name} place={place} />
    ))}
  </Screen>
);
