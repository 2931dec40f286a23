/*
 * Lays out the boss screen: a strip of cards in the middle and a row of actions below. There is
 * one large card with full details and four small ones with a summary, and each kind has its own
 * logic class. The large card is a fixed piece, while the small one is a function, because it is
 * built four times under different names. pveMAwarPrefab, attached to the screen, works on the
 * strip and the actions around it.
 */
import {
  color,
  Frame,
  font,
  HelpAndHome,
  Image,
  ItemList,
  ItemNum,
  NeedNum,
  SlidingScreen,
  Text,
  TextButton,
} from '@kit';
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { pveMAwarItem1Prefab, pveMAwarItemPrefab, pveMAwarPrefab } from '@/modes/pve/annihilation/pveMAwarPrefab';

const LARGE = { width: 458, height: 470 } as const;
const SMALL = { width: 228, height: 470 } as const;
/**
 * The inner left margin is 22 from the edge of the large card: 22 - 229 = -207. Its mirror, -left
 * = 207, serves the right-aligned parts.
 */
const left = 22 - LARGE.width / 2;
/**
 * Shared backing for text over pictures and for the masks. The spread copies color.deep and
 * replaces its alpha, so the palette colour itself stays unchanged.
 */
const shade = { path: 'kit/white', tint: { ...color.deep, a: 190 } } as const;

/**
 * _mask comes last so that, once activated, it dims the whole card including the texts and
 * buttons. It is 16 smaller than the card in both directions, which leaves the window border
 * uncovered.
 */
const Large = (
  <Frame name="_large" look="window" {...LARGE} is={pveMAwarItem1Prefab}>
    <node name="_sp" width={300} height={300} x={60} y={60}>
      <Sprite />
    </node>
    <Text name="_bossName" lan="" size={font.title} bold align="left" x={left} y={198} width={250} />
    <Text name="_level" lan="" bold tint={color.gold} align="right" x={-left} y={198} width={120} />
    <Text name="_openDay" lan="" size={font.tiny} tint={color.soft} align="left" x={left} y={168} width={400} />
    <node name="_race" width={38} height={38} x={left + 20} y={130}>
      <Sprite />
    </node>
    <Text name="_addition" lan="" size={font.tiny} align="left" x={left + 46} y={130} width={150} height={40} />
    <TextButton name="_see" lan="anni_details" size={font.small} width={130} height={42} x={left + 64} y={-56} />
    <TextButton name="_btnVideo" lan="anni_record" size={font.small} width={110} height={42} x={-left - 54} y={-56} />
    <Image {...shade} width={LARGE.width - 20} height={140} y={-154}>
      <Text name="_desc" lan="" size={font.small} tint={color.gold} y={50} width={400} />
      <ItemList name="_rewards" columns={4} lines={1} size={84} y={-14} />
    </Image>
    <Image name="_mask" {...shade} width={LARGE.width - 16} height={LARGE.height - 16} active={false} />
  </Frame>
);

/**
 * SMALL and is follow the spread props, so a caller can set the name or the look but can't change
 * the size or the class. Unlike on the large card, _mask comes before the text strip, so the name,
 * description and opening day stay readable above it.
 */
const Small = (props: NodeProps): Piece => (
  <Frame look="window" {...props} {...SMALL} is={pveMAwarItemPrefab}>
    <node name="_bg" width={SMALL.width - 16} height={SMALL.height - 16}>
      <Sprite />
      {part(Button)}
    </node>
    <Image name="_mask" {...shade} width={SMALL.width - 16} height={SMALL.height - 16} active={false} />
    <Image {...shade} width={SMALL.width - 16} height={110} y={-170} />
    <Text name="_bossName" lan="" size={font.head} bold y={-142} width={190} />
    <Text name="_desc" lan="" size={font.tiny} tint={color.gold} y={-174} width={196} />
    <Text name="_openDay" lan="" size={font.tiny} tint={color.soft} y={-202} width={196} />
  </Frame>
);

const bar = (
  <>
    <ItemNum name="_itemNumGold" x={-230} y={-36} />
    <HelpAndHome />
  </>
);

/**
 * The cards get no x here, so they start stacked at the centre of _cards. Its width fits one large
 * card, three small ones and three gaps of 20: 458 + 3 × 228 + 60 = 1202. A change to either card
 * width must be carried over to this number. The red dots are children of their buttons and move
 * with them.
 */
export default (
  <SlidingScreen title="anni_name" background="public/img/bg/deck" bar={bar} is={pveMAwarPrefab}>
    <node name="_cards" width={1202} height={LARGE.height} y={20}>
      {[0, 1, 2, 3].map((place) => (
        <Small name={`_small${place}`} />
      ))}
      {Large}
    </node>
    <TextButton name="_btnReward" lan="firstClear_title" width={170} x={-516} y={-296}>
      <Image name="_redNode1" path="kit/dot" width={20} height={20} x={76} y={20} active={false} />
    </TextButton>
    <TextButton name="_btnShop" lan="anni_shop" width={160} x={-336} y={-296} />
    <Text name="_challengeNum" lan="" size={font.small} x={-60} y={-296} width={300} />
    <TextButton name="_btnSweep" lan="anni_sweep" width={170} x={236} y={-296}>
      <Image name="_redNode2" path="kit/dot" width={20} height={20} x={76} y={20} active={false} />
    </TextButton>
    <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={220} x={460} y={-296} />
    <NeedNum name="_price" x={466} y={-252} active={false} />
  </SlidingScreen>
);
