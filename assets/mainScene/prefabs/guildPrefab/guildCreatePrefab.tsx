/*
 * Lays out the dialog for founding a guild: the banner on the left, a column of fields on the
 * right and the price with its button at the bottom. Field, JoinFields and BannerField are
 * exported, so other forms can be built from the same parts. Field puts a heading over whatever it
 * is given, and JoinFields uses it twice within its own node.
 */
import { color, Dialog, Frame, font, GuildBanner, Image, Input, List, NeedNum, Text, TextButton } from '@kit';
import { type Piece, pieces } from '@/engine';
import { guildCreatePrefab } from '@/guild/core/guildCreatePrefab';
import { JoinChoice } from './guildCreateItemPrefab';

/**
 * Left edge of the right-hand column. An input 460 wide is centred at LEFT + 230 and so spans -92
 * to 368.
 */
const LEFT = -92;

/** A line of a form: what it is about, and the field below it. */
export const Field = ({
  lan,
  y,
  x = LEFT,
  children,
}: {
  /**
   * Text key of the heading.
   */
  lan: string;
  /**
   * Height of the field itself; the heading goes 42 above it, so 122 puts it at 164. The children
   * are not moved, so they have to repeat the same y.
   */
  y: number;
  /**
   * Moves the heading alone. It is relative to the parent: inside JoinFields, whose node is at
   * LEFT + 230, the value -230 leads back to LEFT.
   */
  x?: number;
  /**
   * One piece or several; they become siblings of the heading, without a node around them.
   */
  children: Piece;
}): Piece => [
  <Text lan={lan} size={font.small} tint={color.soft} align="left" x={x} y={y + 42} />,
  ...pieces(children),
];

/** Who may join: two buttons with their drop-downs. They come last, to lie over what is below them. */
export const JoinFields = ({ y }: { y: number }): Piece => (
  <node width={460} height={52} x={LEFT + 230} y={y}>
    <Field lan="guild_joinType" x={-230} y={0}>
      <TextButton name="_btnType" label="_labType" width={200} height={48} x={-130} />
    </Field>
    <Field lan="guild_joinLevel" x={10} y={0}>
      <TextButton name="_btnLevel" label="_labLevel" width={200} height={48} x={110}>
        <Image path="kit/iconDown" width={20} height={20} x={76} />
      </TextButton>
    </Field>
    <JoinChoice name="_otherType" width={200} x={-130} y={-46} active={false} />
    <List
      name="_levels"
      width={200}
      height={198}
      space={44}
      x={110}
      y={125}
      active={false}
      cell={<JoinChoice width={200} />}
    >
      <Frame look="window" width={212} height={210} />
    </List>
  </node>
);

/** The banner with the button that changes it. */
export const BannerField = (): Piece => (
  <Frame width={250} height={360} x={-270} y={-12}>
    <GuildBanner y={38} scaleX={1.7} scaleY={1.7} />
    <TextButton name="_btnFlag" lan="guild_flag" width={180} height={48} y={-138} />
  </Frame>
);

/**
 * JoinFields must stay last. Its open level list covers y -48 to 150 in this dialog, right across
 * the notice input at 24, and would be hidden behind anything added after it.
 */
export default (
  <Dialog title="guild_create" width={860} height={560} is={guildCreatePrefab}>
    <BannerField />
    <Field lan="guild_name" y={122}>
      <Input name="_editName" hint="4_guild29" width={460} height={48} x={LEFT + 230} y={122} />
    </Field>
    <Field lan="guild_notice" y={24}>
      <Input name="_editNotice" hint="4_guild30" maxLength={60} width={460} height={48} x={LEFT + 230} y={24} />
    </Field>
    <Text name="_labVip" size={font.small} tint={color.soft} align="left" x={LEFT} y={-214} width={130} />
    <NeedNum x={150} y={-214} />
    <TextButton name="_btnCreate" lan="guild_found" kind="main" width={180} x={278} y={-214} />
    <JoinFields y={-74} />
  </Dialog>
);
