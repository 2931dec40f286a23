/*
 * Lays out the handbook's entry screen as a row of four picture cards, whose names, titles and
 * lock labels come from SHELVES.
 */
import { color, Frame, font, HomeButton, Image, Row, Screen, Text } from '@kit';
import { Button, type Piece, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { handbookMain, SHELVES } from '@/units/handbook/handbookMain';

/**
 * Four cards and three gaps of 24 take 1192 in width, so wider cards soon outgrow a 1280 wide
 * screen.
 */
const CARD = { width: 280, height: 470 };
/**
 * Keyed by the names in SHELVES, so a shelf added there fails to compile until it has a picture
 * here.
 */
const PICTURES: Record<keyof typeof SHELVES, string> = {
  _btnHero: '$bundleRes/public/heroBust/23401',
  _btnAll: '$bundleRes/public/heroBust/21401',
  _btnRemains: '$bundleRes/public/pilotBust/81',
  _btnBond: '$bundleRes/public/heroBust/20405',
};

const Card = ({ name }: { name: keyof typeof SHELVES }): Piece => (
  <Frame name={name} look="window" {...CARD}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <Image path={PICTURES[name]} width={260} height={name === '_btnRemains' ? 260 : 340} y={44} />
    <Image path="kit/white" tint={{ ...color.deep, a: 190 }} width={CARD.width - 16} height={96} y={-179} />
    <Text lan={SHELVES[name].lan} size={font.title} bold y={-166} width={250} />
    <Text name={SHELVES[name].lock} lan="" size={font.small} tint={color.gold} y={-204} width={250} />
  </Frame>
);

export default (
  <Screen title="handbook_title" bar={<HomeButton />} is={handbookMain}>
    <Row gap={24} y={-34}>
      <Card name="_btnHero" />
      <Card name="_btnAll" />
      <Card name="_btnRemains" />
      <Card name="_btnBond" />
    </Row>
  </Screen>
);
