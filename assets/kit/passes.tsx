import { warOrderUnLockItemPrefab } from '@/economy/battle_pass/PassSale';
import { passBoard } from '@/economy/battle_pass/passBoard';
import { warOrderItemPrefab } from '@/economy/battle_pass/warOrderItemPrefab';
import { Button, type NodeProps, type Parts, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ActivityPage } from './activities';
import { TextButton } from './buttons';
import { Dialog, Frame, Image } from './frames';
import { Claimed, ItemIcon } from './items';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';

const LEVEL = { width: 100, height: 470 };
const BASE = 118;
const ADVANCED = { y: -108, height: 216 };
const button = { size: font.small, width: 140, height: 44, y: 268 };

/** A reward with the marks of what was or can be claimed. */
export const PassReward = (props: NodeProps): Piece => (
  <node {...props} width={84} height={84}>
    {part(Button)}
    <ItemIcon size={82} />
    <Claimed name="claimed" scaleX={0.82} scaleY={0.82} />
    <Image name="dot" path="kit/dot" width={22} height={22} x={36} y={36} />
  </node>
);

/** A level or a day of a pass; the look of a `PassColumn`. */
export const PassLevel = (props: NodeProps): Piece => (
  <node {...props} {...LEVEL}>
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

interface BoardProps extends NodeProps {
  /** The component of the levels, and its name. */
  level?: Parts;
  levelName?: string;
}

/** All levels of a pass in the room of a page, 1064 × 606; without other components it is a `passBoard`. */
export const PassBoard = ({
  name = '_board',
  is = passBoard,
  level = warOrderItemPrefab,
  levelName = 'warOrderItemPrefab',
  children,
  ...props
}: BoardProps): Piece => (
  <node name={name} {...props} width={1064} height={606} is={is}>
    <Text name="_labExp" lan="" bold tint={color.gold} align="left" x={-510} y={268} width={260} />
    <TextButton name="_buyLevel" lan="warOrder_buyLevel" {...button} x={-170} />
    <TextButton name="_exp" lan="warOrder_weekly" {...button} x={-20} is={Reminder} />
    <TextButton name="_btnTask" lan="warOrder_tasks" {...button} x={130} is={Reminder} />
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
    <PassLevels cell={<PassLevel name={levelName} is={level} />} width={744} x={-4} />
    <Text lan="warOrder_highlight" size={font.small} tint={color.gold} x={452} y={218} width={120} />
    <PassLevel name="_last" x={452} y={-36} is={level} />
    {children}
  </node>
);

/** The levels or days of a pass side by side. */
export const PassLevels = (props: NodeProps & { cell: Piece }): Piece => (
  <List name="_scrollview" horizontal height={LEVEL.height} space={LEVEL.width + 6} y={-36} {...props} />
);

const reward = (
  <node name="warOrderUnLockItemPrefab" width={110} height={120} is={warOrderUnLockItemPrefab}>
    <ItemIcon size={76} y={22} />
    <Text name="_label" lan="" size={font.tiny} tint={color.soft} y={-38} width={108} height={40} />
  </node>
);

const Rewards = ({ n = '', lan, y }: { n?: string; lan: string; y: number }): Piece => (
  <Frame name={`_rewardBg${n}`} look="row" width={720} height={156} y={y}>
    <Text
      name={`_heading${n}`}
      lan={lan}
      size={font.small}
      tint={color.gold}
      align="left"
      x={-344}
      y={62}
      width={500}
    />
    <List name={`_scrollview${n}`} horizontal width={690} height={120} space={114} y={-14} cell={reward} />
  </Frame>
);

/** Sells the advanced line of a pass; the look of a `PassSale`. */
export const PassSale = (props: NodeProps): Piece => (
  <Dialog width={780} height={520} {...props}>
    <Text name="_title" lan="" size={font.title} bold y={220} width={560} />
    <Rewards lan="warOrder_atOnce" y={112} />
    <Rewards n="1" lan="warOrder_all" y={-54} />
    <TextButton name="_btn" lan="" label="_money" kind="main" width={260} height={60} y={-198} />
  </Dialog>
);

interface DayPassProps extends NodeProps {
  /** The component of the days, and its name. */
  day: Parts;
  dayName: string;
  /** The text keys of the tiers; the last two have prices. */
  tiers: readonly string[];
}

const PLACES = [BASE, ADVANCED.y + ADVANCED.height / 4, ADVANCED.y - ADVANCED.height / 4];

/** A tier of a day pass: what it costs, or that the player has it. */
const Tier = ({ lan, n, y }: { lan: string; n?: '' | '1'; y: number }): Piece => (
  <Frame look="row" width={160} height={100} x={-404} y={y - 36}>
    <Text lan={lan} size={font.small} bold y={30} width={144} />
    {n === undefined ? (
      <Image path="kit/iconCheck" tint={color.good} width={38} height={38} y={-14} />
    ) : (
      <>
        <Image name={`_unLockMask${n}`} path="kit/iconLock" tint={color.soft} width={20} height={20} x={62} y={32} />
        <Image name={`_haveBuy${n}`} path="kit/iconCheck" tint={color.good} width={38} height={38} y={-14} />
        <TextButton name={`_btnBuy${n}`} lan="" label={`_money${n}`} kind="main" width={140} height={44} y={-18}>
          <node name={`_cost${n}`} width={28} height={28} x={-48}>
            <Sprite />
          </node>
        </TextButton>
      </>
    )}
  </Frame>
);

/** What a pass gives on each day of an activity; the look of a `DayPass`. */
export const DayPassPage = ({ day, dayName, tiers, ...props }: DayPassProps): Piece => (
  <ActivityPage {...props}>
    <Text
      name="_des"
      lan="limitWarOrder_text"
      size={font.small}
      tint={color.soft}
      align="left"
      x={-480}
      y={274}
      width={560}
    />
    <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={300} y={274} width={200} />
    <TextButton
      name="_btnGet"
      lan="limitWarOrder_collect"
      kind="main"
      width={160}
      height={46}
      x={400}
      y={270}
      is={Reminder}
    />
    {tiers.map((lan, i) => (
      <Tier
        lan={lan}
        n={(['1', ''] as const)[tiers.length - 1 - i]}
        y={tiers.length === 2 && i === 1 ? ADVANCED.y : PLACES[i]}
      />
    ))}
    <PassLevels cell={<PassLevel name={dayName} is={day} />} width={800} x={86} />
  </ActivityPage>
);
