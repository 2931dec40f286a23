import { passBoard } from '@/economy/battle_pass/passBoard';
import { warOrderItemPrefab } from '@/economy/battle_pass/warOrderItemPrefab';
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { TextButton } from './buttons';
import { Frame, Image } from './frames';
import { Claimed, ItemIcon } from './items';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';

const LEVEL = { width: 100, height: 470 };
const BASE = 118;
const ADVANCED = { y: -108, height: 216 };

/** A reward with the marks of what was or can be claimed. */
export const PassReward = (props: NodeProps): Piece => (
  <node {...props} width={84} height={84}>
    {part(Button)}
    <ItemIcon size={82} />
    <Claimed name="claimed" scaleX={0.82} scaleY={0.82} />
    <Image name="dot" path="kit/dot" width={22} height={22} x={36} y={36} />
  </node>
);

/** A level of a pass; the look of a `warOrderItemPrefab`. */
const PassLevel = (props: NodeProps): Piece => (
  <node {...props} {...LEVEL} is={warOrderItemPrefab}>
    <Frame name="_noItem" look="row" {...LEVEL} />
    <Frame name="_item" look="row" tint={color.accent} {...LEVEL} />
    <Text name="_labLevel" size={font.small} bold y={208} width={92} />
    <PassReward name="_btn" y={BASE} />
    <node name="_pair" width={LEVEL.width} {...ADVANCED}>
      <PassReward name="_btn1" />
      <PassReward name="_btn2" y={-ADVANCED.height / 4} />
    </node>
  </node>
);

interface LineProps extends NodeProps {
  name: string;
  lan: string;
  /** What the names of its nodes end in. */
  n: '' | '1';
  children: Piece;
}

/** The head of a line: whether it is open, or the button that opens it. */
const Line = ({ lan, n, children, ...props }: LineProps): Piece => {
  const { height = 0 } = props;
  return (
    <Frame look="row" width={136} {...props}>
      <Text lan={lan} size={font.small} bold y={height / 2 - 26} width={120} />
      <Image name={`_icon${n}`} path="kit/iconCheck" tint={color.good} width={44} height={44} />
      <node name={`_unLockMask${n}`} width={136} height={height}>
        <Image path="kit/iconLock" tint={color.soft} width={30} height={30} y={8} />
        <TextButton
          name={`_btn${n}`}
          lan=""
          label={`_price${n}`}
          kind="main"
          width={122}
          height={42}
          y={-height / 2 + 28}
        >
          {children}
        </TextButton>
      </node>
    </Frame>
  );
};

/** All levels of a pass in the room of a page, 1064 × 606; fill it with `$passBoard.setData`. */
export const PassBoard = ({ name = '_board', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={1064} height={606} is={passBoard}>
    <Text name="_labExp" lan="" bold tint={color.gold} align="left" x={-510} y={268} width={260} />
    <TextButton name="_buyLevel" lan="warOrder_buyLevel" size={font.small} width={140} height={44} x={-170} y={268} />
    <TextButton
      name="_exp"
      lan="warOrder_weekly"
      size={font.small}
      width={140}
      height={44}
      x={-20}
      y={268}
      is={Reminder}
    />
    <TextButton
      name="_btnTask"
      lan="warOrder_tasks"
      size={font.small}
      width={140}
      height={44}
      x={130}
      y={268}
      is={Reminder}
    />
    <Text name="_time" lan="" size={font.small} tint={color.soft} align="right" x={510} y={268} width={290} />
    <node name="lines" width={136} height={LEVEL.height} x={-450} y={-36}>
      <Line name="baseLine" lan="warOrder_base" n="" height={124} y={BASE}>
        <node name="_cost" width={28} height={28} x={-40}>
          <Sprite />
        </node>
      </Line>
      <Line name="advancedLine" lan="warOrder_advanced" n="1" {...ADVANCED}>
        {null}
      </Line>
    </node>
    <List
      name="_scrollview"
      horizontal
      width={744}
      height={LEVEL.height}
      space={LEVEL.width + 6}
      x={-4}
      y={-36}
      cell={<PassLevel name="warOrderItemPrefab" />}
    />
    <Text lan="warOrder_final" size={font.small} tint={color.gold} x={452} y={218} width={120} />
    <PassLevel name="_last" x={452} y={-36} />
  </node>
);
