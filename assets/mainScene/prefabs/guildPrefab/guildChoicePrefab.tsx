/*
 * Asks a player without a guild whether to join one or to create one, with two large cards over a
 * backdrop and a back button in the corner.
 */
import { Backdrop, color, Fill, Frame, font, IconButton, Image, Text } from '@kit';
import { BlockInput, Button, type NodeProps, type Piece, part } from '@/engine';
import { guildChoicePrefab } from '@/guild/core/guildChoicePrefab';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';

/**
 * The whole card is the button. The key in lan serves twice: "guild_join" is the title and
 * "guild_joinTip" the line below, so a new card needs both texts. The props come last and may
 * override the size.
 */
const Choice = ({ lan, picture, ...props }: NodeProps & { lan: string; picture: string }): Piece => (
  <Frame look="window" width={400} height={420} {...props}>
    {[part(Button), part(ButtonScaler)]}
    <Image path="kit/glow" tint={{ ...color.accent, a: 80 }} width={360} height={320} y={40} />
    <Image path={picture} width={168} height={168} y={54} />
    <Text lan={lan} size={font.title} bold y={-92} width={340} />
    <Text lan={`${lan}Tip`} tint={color.soft} y={-134} width={340} />
  </Frame>
);

/**
 * The backdrop comes before the cards to lie beneath them, and its BlockInput keeps touches from
 * reaching what is behind the dialog. Cards 400 wide at -230 and 230 leave 60 between them.
 */
export default (
  <node width={1280} height={720} is={guildChoicePrefab}>
    <Fill />
    <Backdrop>
      <BlockInput />
    </Backdrop>
    <Choice name="_btnJoin" lan="guild_join" picture="mainScene/img/city/friend" x={-230} />
    <Choice name="_btnCreate" lan="guild_create" picture="mainScene/img/city/guild" x={230} />
    <IconButton name="_btnClose" icon="iconBack" widget={{ left: 20, top: 8 }}>
      {part(ClearOfNotch)}
    </IconButton>
  </node>
);
