import { Bar, color, Fill, Frame, font, Head, Image, Input, ItemIcon, Text, TextButton } from '@kit';
import { BlockInput, type NodeProps, nodesOf, type Piece, part, RichText, Skeleton, Sprite } from '@/engine';
import { pvpEliteChat } from '@/modes/elite/pvpEliteChat';
import { pvpEliteInteract } from '@/modes/elite/pvpEliteInteract';
import { pvpEliteInteractHero } from '@/modes/elite/pvpEliteInteractHero';
import { Reminder } from '@/player/Reminder';

const CELL = 82;
const STEP = { x: 100, y: 90 };
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

interface SideProps {
  /** -1 stands at the left. */
  out: -1 | 1;
}

/** The nine slots of a formation; its front row is the nearest to the middle. */
const LineUp = ({ out }: SideProps): Piece => (
  <node name={out < 0 ? '_layoutL' : '_layoutR'} x={out * 300} y={60}>
    {SLOTS.map((slot) => {
      const [column, row] = [Math.floor((slot - 1) / 3) - 1, ((slot - 1) % 3) - 1];
      return (
        <node
          name={`hero_${slot}`}
          width={CELL}
          height={CELL}
          x={out * column * STEP.x}
          y={row * STEP.y}
          is={pvpEliteInteractHero}
        >
          <Image name="_pic1" path="kit/slotBack" tint={{ ...color.line, a: 110 }} width={CELL} height={CELL} />
          <Image name="_picL" path="kit/slot" tint={color.accent} width={CELL + 4} height={CELL + 4} />
          <Image name="_picR" path="kit/slot" tint={color.bad} width={CELL + 4} height={CELL + 4} />
          <ItemIcon size={CELL - 6} />
        </node>
      );
    })}
  </node>
);

const Effect = ({ name, effect, ...props }: NodeProps & { effect: string }): Piece => (
  <node name={name} active={false} {...props}>
    <Skeleton path={`spine/uiSpine/${effect}`} />
  </node>
);

const Player = ({ out }: SideProps): Piece => {
  const place = out < 0 ? 1 : 2;
  const side = out < 0 ? 'L' : 'R';
  const text = { align: out < 0 ? 'left' : 'right', x: out * 510, width: 220 } as const;
  const result = { x: out * 530, y: 60, width: 120 };
  return (
    <>
      <Head name={`_head${place}`} x={out * 572} y={258} />
      <Image
        name={`_headNull${place}`}
        path="kit/iconPerson"
        tint={color.line}
        width={80}
        height={80}
        x={out * 572}
        y={258}
      />
      <Text name={`_nickName${place}`} bold {...text} y={274} />
      <Text name={`_combat${place}`} size={font.small} tint={color.gold} {...text} y={244} />
      <LineUp out={out} />
      <Text name={`_bgWin${side}`} lan="record_won" size={font.title} bold tint={color.good} {...result} />
      <Text name={`_bgLose${side}`} lan="record_lost" size={font.title} bold tint={color.bad} {...result} />
      <Text name={`_labSupport${side}`} size={font.small} bold {...text} x={out * 300} y={-110} width={90} />
      <Effect
        name={`_spineSupport${side}`}
        effect={`elite_support${side}`}
        x={out * 300}
        y={-166}
        scaleX={0.5}
        scaleY={0.5}
      />
      <TextButton name={`_btnSupport${side}`} lan="elite_support" kind="main" width={200} x={out * 300} y={-166} />
      <Text name={`_labOdds${side}`} lan="" size={font.small} tint={color.gold} x={out * 300} y={-212} width={240} />
    </>
  );
};

const Phase: Piece = (
  <>
    <Text name="_labSchedule" lan="" size={font.head} bold tint={color.gold} y={282} width={300} />
    <Text name="_labSatus" lan="" size={font.small} y={250} width={300} />
    <Effect name="_spineStatusDjs" effect="elite_last" y={204} scaleX={0.36} scaleY={0.36} />
    <Text name="_labTime" size={font.title} bold outline={color.deep} y={204} />
    <Text text="VS" size={48} bold tint={color.soft} y={60} />
    <Effect name="_spineStatusChange" effect="elite_phase" y={60} />
  </>
);

const bullet = (
  <node name="bullet" anchorX={0}>
    <RichText fontSize={font.body} lineHeight={28} color={color.text} />
  </node>
);

const Controls: Piece = (
  <node y={-280}>
    <node name="_icon" width={40} height={40} x={-590}>
      <Sprite />
    </node>
    <Text name="_labItemCount" bold align="left" x={-560} width={120} />
    <TextButton name="_btnVideo" lan="record_watch" width={200} />
    <TextButton name="_btnTask" lan="elite_tasks" width={150} x={370} is={Reminder} />
    <TextButton name="_btnChat" lan="elite_chat" width={150} x={536} />
  </node>
);

const Chat: Piece = (
  <node name="_bgChat" width={1280} height={640} active={false}>
    <Fill />
    <Frame look="window" width={760} height={110} y={-240}>
      <BlockInput />
      <Input name="_editBoxChat" hint="elite_say" width={520} x={-90} />
      <TextButton name="_btnSendChat" lan="elite_send" kind="main" width={140} x={270} />
    </Frame>
  </node>
);

export default (
  <node width={1280} height={640} is={pvpEliteInteract}>
    <Player out={-1} />
    <Player out={1} />
    {Phase}
    <Bar name="_ProgressBar" width={480} height={14} y={-110} />
    {Controls}
    <node name="_chat" width={1280} height={330} y={60} is={part(pvpEliteChat, { pfbItem: nodesOf(bullet)[0] })} />
    {Chat}
  </node>
);
