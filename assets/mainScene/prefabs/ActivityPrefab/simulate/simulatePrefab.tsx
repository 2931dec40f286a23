/*
 * Lays out a whole simulate run on one page. The ticket, start, battle, select and end steps are
 * sibling nodes in the same box, with the ranking column and rewards button beside them. Only the
 * ticket step begins active, so code has to hide one step and show the next as the run moves on.
 * Ticket, select, end and rank carry components of their own, while start and battle have none on
 * their step node.
 */
import { ActivityPage, color, Frame, font, HeroIcon, Image, ItemIcon, List, Text, TextButton, TopThree } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { simulateBattleEndPrefab } from '@/modes/challenge/simulate/simulateBattleEndPrefab';
import { simulateHeroItemPrefab } from '@/modes/challenge/simulate/simulateHeroItemPrefab';
import { simulateHeroPrefab } from '@/modes/challenge/simulate/simulateHeroPrefab';
import { simulatePrefab } from '@/modes/challenge/simulate/simulatePrefab';
import { simulateRankPrefab } from '@/modes/challenge/simulate/simulateRankPrefab';
import { simulateSelectItemPrefab, simulateSelectPrefab } from '@/modes/challenge/simulate/simulateSelectPrefab';
import { simulateTicketPrefab } from '@/modes/challenge/simulate/simulateTicketPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Box shared by the five steps, so switching between them keeps the page in place. It is 680 wide
 * around x -146 and ends at 194, just short of the ranking column, which begins at 346 - 140 =
 * 206; widening it by more than 24 makes them overlap.
 */
const STEP = { width: 680, height: 500, x: -146 };
/**
 * Spread into each step's main button. The const assertion keeps kind as the literal "main"
 * instead of widening it to string, so it still fits a prop typed as a set of literals.
 */
const main = { kind: 'main', width: 240, height: 60 } as const;

/**
 * The selection frame starts hidden and holds the check mark as a child, so both appear and vanish
 * together. At 104 by 132 it reaches 3 beyond the card on each side. The empty _btn node covers
 * the full card and comes last, which puts it above the icon and frame.
 */
const StartCard = ({ name, x, y }: NodeProps): Piece => (
  <node name={name} x={x} y={y} width={98} height={126} is={simulateHeroItemPrefab}>
    <HeroIcon scaleX={0.6} scaleY={0.6} />
    <Frame name="_select" look="select" tint={color.accent} width={104} height={132} active={false}>
      <Image path="kit/iconCheck" tint={color.accent} width={28} height={28} x={30} y={-4} />
    </Frame>
    <node name="_btn" width={98} height={126} />
  </node>
);

/**
 * Four cards in two rows, numbered left to right and then down. Columns at -52 and 52 leave 6
 * between cards 98 wide. The card names repeat in each group, so a card has to be looked up from
 * its group and not from the page.
 */
const Group = ({ name, x }: NodeProps): Piece => (
  <Frame look="row" name={name} width={218} height={332} x={x} y={56} is={simulateHeroPrefab}>
    <Text name="_title" lan="" size={font.body} bold tint={color.accent} y={144} width={200} />
    <StartCard name="_hero0" x={-52} y={58} />
    <StartCard name="_hero1" x={52} y={58} />
    <StartCard name="_hero2" x={-52} y={-84} />
    <StartCard name="_hero3" x={52} y={-84} />
  </Frame>
);

/**
 * Unlike the start card's frame, _select is not set inactive here, so it shows until something
 * hides it. Three offers fit the select step's list at once: two spacings of 220 plus one width of
 * 200 make 640 of the 660 available.
 */
const offer = (
  <Frame look="row" name="simulateSelectItemPrefab" width={200} height={310} is={simulateSelectItemPrefab}>
    <HeroIcon y={36} />
    <Frame name="_select" look="select" tint={color.accent} width={200} height={310} />
    <TextButton name="_btnSelect" lan="simulate_select" size={font.small} width={140} height={46} y={-114} />
  </Frame>
);

/**
 * Names such as _title, _select and _scrollview occur in more than one place, so lookups have to
 * start from the step's node. The horizontal lists ask to be centred, which keeps a short row in
 * the middle. The enemy list has room for five at 128 each, 640 of 650, and the end rewards for
 * five at 96, 480 of 500. In the ranking column the own score starts hidden and must be switched
 * on when there is one to show.
 */
export default (
  <ActivityPage title="simulate_title" text="simulate_text" time="_timeCoutdown" is={simulatePrefab}>
    <node name="_ticket" {...STEP} is={simulateTicketPrefab}>
      <Frame look="row" width={460} height={240} y={50} />
      <Text lan="simulate_tickets" size={font.head} bold y={124} width={400} />
      <Text name="_count" size={52} bold tint={color.gold} y={60} width={300} />
      <Text name="_left" lan="" size={font.small} tint={color.soft} y={-2} width={400} />
      <TextButton name="_btnBuy" lan="simulate_buy" size={font.small} width={180} height={46} y={-40} />
      <TextButton name="_btnEnter" label="_labEnter" lan="" {...main} y={-130} />
    </node>
    <node name="_start" {...STEP} active={false}>
      <Group name="_group0" x={-226} />
      <Group name="_group1" x={0} />
      <Group name="_group2" x={226} />
      <Text name="_picked" lan="" size={font.body} tint={color.gold} y={-132} width={400} />
      <TextButton name="_btnStart" lan="simulate_start" {...main} y={-186} />
    </node>
    <node name="_battle" {...STEP} active={false}>
      <Text name="_round" lan="" size={font.title} bold y={190} width={600} />
      <Text name="_runPoint" lan="" size={font.body} tint={color.gold} y={152} width={600} />
      <Frame look="row" width={670} height={220} y={14} />
      <Text lan="simulate_enemy" size={font.small} tint={color.soft} align="left" x={-320} y={104} width={300} />
      <List
        name="_enemies"
        horizontal
        width={650}
        height={170}
        y={-4}
        space={128}
        settings={{ center: true }}
        cell={<HeroIcon name="heroItemPrefab" scaleX={0.75} scaleY={0.75} />}
      />
      <TextButton name="_btnRoster" lan="simulate_roster" width={200} height={60} x={-130} y={-150} />
      <TextButton name="_btnFight" lan="simulate_fight" {...main} x={110} y={-150} />
    </node>
    <node name="_select" {...STEP} active={false} is={simulateSelectPrefab}>
      <Text name="_title" lan="" size={font.head} bold y={190} width={660} />
      <List
        name="_scrollview"
        horizontal
        width={660}
        height={314}
        y={4}
        space={220}
        settings={{ center: true }}
        cell={offer}
      />
      <TextButton name="_btnConfirm" lan="simulate_confirm" {...main} y={-196} />
    </node>
    <node name="_end" {...STEP} active={false} is={simulateBattleEndPrefab}>
      <Frame look="row" width={560} height={290} y={40} />
      <Text lan="simulate_over" size={font.title} bold tint={color.accent} y={150} width={500} />
      <Text name="_wins" lan="" size={font.head} y={100} width={500} />
      <Text name="_point" lan="" size={font.head} tint={color.gold} y={60} width={500} />
      <List
        name="_scrollview"
        horizontal
        width={500}
        height={96}
        y={-30}
        space={96}
        settings={{ center: true }}
        cell={<ItemIcon name="itemIconPrefab" size={86} />}
      />
      <TextButton name="_btnReceive" lan="activity_claim" {...main} y={-160} />
    </node>
    <node name="_rank" width={280} height={420} x={346} y={50} is={simulateRankPrefab}>
      <Frame look="row" width={270} height={390} />
      <Text lan="simulate_ranking" size={font.body} bold tint={color.accent} y={168} width={250} />
      <TopThree y={60} />
      <Text name="_own" lan="" size={font.small} y={-52} width={250} />
      <Text name="_ownScore" size={font.small} tint={color.gold} y={-78} width={250} active={false} />
      <TextButton name="_btnDetail" lan="rank_title" size={font.small} width={210} height={44} y={-116} />
      <TextButton
        name="_btnTask"
        lan="simulate_tasks"
        size={font.small}
        width={210}
        height={44}
        y={-166}
        is={Reminder}
      />
    </node>
    <TextButton name="_btnRewards" lan="simulate_rewards" width={210} x={346} y={-204} />
  </ActivityPage>
);
