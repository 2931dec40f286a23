/*
 * Lays out the card of one adventure stage: picture, name, recommended power, rewards and, on the
 * right, what the player can do. CARD is exported for the list that stacks these cards.
 */
import { color, Frame, font, IconButton, Image, ItemList, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { guildAdventureItemPrefab } from '@/guild/adventure/guildAdventureItemPrefab';

export const CARD = { width: 880, height: 132 };
/**
 * Left edge of the card, -440, from which the picture and texts are measured.
 */
const LEFT = -CARD.width / 2;

/**
 * The start button, the enter button and the lock text all stand at x 344 and would cover each
 * other if shown together. The cost belongs to the start button and disappears with it. _mask lies
 * exactly over the stage picture, dimming it and showing a lock.
 */
export default (
  <Frame name="guildAdventureItemPrefab" look="row" {...CARD} is={guildAdventureItemPrefab}>
    <node name="_imgStageBg" width={200} height={116} x={LEFT + 108}>
      <Sprite />
    </node>
    <Text name="_textStageName" lan="" size={font.head} bold align="left" x={LEFT + 226} y={36} width={230} />
    <Text
      lan="adventure_recommended"
      size={font.small}
      tint={color.soft}
      align="left"
      x={LEFT + 226}
      y={2}
      width={164}
    />
    <Text
      name="_textPowerNum"
      size={font.small}
      bold
      tint={color.gold}
      align="left"
      x={LEFT + 226}
      y={-28}
      width={160}
    />
    <ItemList name="_scrollview" columns={3} lines={1} size={72} x={74} />
    <IconButton name="_btnPreview" icon="iconStar" width={44} height={44} x={222} />
    <node name="_mask" width={200} height={116} x={LEFT + 108}>
      <Image path="kit/white" tint={{ ...color.deep, a: 170 }} width={200} height={116} />
      <Image path="kit/iconLock" width={44} height={44} />
    </node>
    <TextButton name="_btnStart" lan="adventure_start" kind="main" width={160} x={344} y={16}>
      <Image path={`mainScene/img/guildPrefab/guildAdventure/img_morale`} width={30} height={30} x={-26} y={-46} />
      <Text name="_textCost" bold tint={color.gold} align="left" x={-6} y={-46} width={80} />
    </TextButton>
    <TextButton name="_btnEnter" lan="adventure_enter" kind="main" width={160} x={344} />
    <Text name="_lockLb" lan="" size={font.small} tint={color.soft} x={344} width={168} height={60} overflow="shrink" />
  </Frame>
);
