/*
 * Builds the screen where units are placed on the field before a battle. Three small node trees,
 * for a slot's mark, its touch area and the unit's figure, are turned into nodes and handed to
 * `embattle` as templates. The field itself starts as empty full-size layers, one for each team,
 * one for plates and one for touch areas, stacked in that order. Around them lie the head with
 * combat power and limits, the queue tabs at the left, and the bottom bar with configuration
 * plates and order buttons.
 */
import { ChosenBackground, color, Frame, font, Halo, Image, List, Row, Tab, Text, TextButton, TitleBar } from '@kit';
import {
  BlockInput,
  hex,
  Layout,
  type NodeProps,
  nodesOf,
  type Piece,
  part,
  ref,
  Skeleton,
  Sprite,
  ToggleGroup,
  Widget,
} from '@/engine';
import { SCIENCE_UNLOCK, TACTICS_UNLOCK } from '@/fleet/carrier/core/carrierData';
import { embattle } from '@/formation/embattle/embattle';
import { embattleHeroRect } from '@/formation/embattle/embattleHeroRect';
import { embattleHeroSpine } from '@/formation/embattle/embattleHeroSpine';
import { embattlePos } from '@/formation/embattle/embattlePos';
import { LIMIT_WIDTH, LIMITS, limitNodes } from '@/formation/embattle/lineUpSigns';
import { Reminder } from '@/player/Reminder';
import { Unlock } from '@/player/Unlock';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import { TryLimit } from './embattleTryLimit';

/**
 * Design size of the screen, reused by each full-size layer so that coordinates mean the same in
 * all of them.
 */
const SIZE = { width: 1280, height: 720 };
/**
 * Shared by the mark and the touch node, so both have the same box around the slot's middle. The
 * touch area inside reaches further: 190 high from 30 below the middle, it ends 160 above it.
 */
const MARK = { width: 136, height: 78 };
/**
 * The three rings of a slot share place and size and differ in tint. All start hidden, so a fresh
 * slot shows none.
 */
const base = { path: 'kit/ring', width: 128, height: 54 };
/**
 * Both level backgrounds use this, so swapping one for the other does not shift the plate. It
 * spans -22 to 50, and the race icon at -30 overlaps its left end.
 */
const badge = { look: 'plate', border: 8, width: 72, height: 24, x: 14 };

/** The mark of a slot; its middle is where the feet of a unit are. */
const slotMark = (
  <node name="embattlePos" {...MARK} is={embattlePos}>
    <Image name="_img_bottom_0" {...base} tint={hex('#ff7d66')} active={false} />
    <Image name="_img_bottom_1" {...base} tint={color.accent} active={false} />
    <Image name="_img_bottom_2" {...base} tint={color.gold} active={false} />
  </node>
);

/** As large as a unit. */
const slotTouch = (
  <node name="embattleHeroRect" {...MARK} is={embattleHeroRect}>
    <node name="_HeroRect" width={124} height={190} anchorY={0} y={-30} />
  </node>
);

/**
 * Only the `size` branch is scaled to 0.7. `_plate` is its sibling, so the level text and race
 * icon keep their full size whatever the scale of the figure.
 */
const figure = (
  <node name="embattleHeroSpine" width={10} height={10} is={embattleHeroSpine}>
    <node name="size" width={10} height={10} scaleX={0.7} scaleY={0.7}>
      <node name="_showSpine" width={10} height={10}>
        <node name="_spine">
          <Skeleton />
        </node>
      </node>
    </node>
    <node name="_plate" width={80} height={20}>
      <Frame name="_imgBg1" {...badge} tint={{ ...color.deep, a: 215 }} />
      <Frame name="_imgBg2" {...badge} tint={hex('#4a1c16')} />
      <node name="_imgRace" width={24} height={24} x={-30}>
        <Sprite />
      </node>
      <Text name="_labLv" size={18} bold x={14} width={68} height={24} />
    </node>
  </node>
);

/**
 * Extends the node's own props, so that callers can pass a name or override the plate's size and
 * tint.
 */
interface ConfigureProps extends NodeProps {
  /**
   * Name of the node with the chosen picture. The plus sign's name is made from it: `_iconTech`
   * gives `_iconTechPlus`.
   */
  icon: string;
  /**
   * Text key of the label at the foot of the plate.
   */
  lan: string;
  /** The feature whose lock stands there until it opens. */
  unlock?: number;
}

/**
 * Starts as an empty plate: the plus is visible and the picture node is inactive. `Unlock` is
 * attached twice with the same id, once to the plate and once to the plus, where `hideTarget`
 * points at the plus itself. The name given to `ref` must therefore stay equal to the name of that
 * image. `props` is spread last so that it wins over the defaults.
 */
const Configure = ({ icon, lan, unlock = 0, ...props }: ConfigureProps): Piece => (
  <Frame look="plate" border={8} tint={{ ...color.deep, a: 205 }} width={66} height={66} {...props}>
    {[part(Reminder), part(Unlock, { cfgId: unlock })]}
    <Image name={`${icon}Plus`} path="kit/iconPlus" tint={color.soft} width={26} height={26} y={8}>
      {part(Unlock, { cfgId: unlock, hideTarget: ref(`${icon}Plus`) })}
    </Image>
    <node name={icon} width={44} height={44} y={9} active={false}>
      <Sprite />
    </node>
    <Text lan={lan} size={14} width={64} height={18} y={-24} />
  </Frame>
);

/**
 * An empty holder that keeps a place in the bottom row. Its 66 by 66 matches the root of the
 * `embattleSupport` prefab and the neighbouring plates.
 */
const Support = ({ name }: NodeProps): Piece => <node name={name} width={66} height={66} />;

/** Races and jobs that the scene asks for. */
const Limit = (
  <node name="_nodeLimit" width={10} height={36} x={-420} y={232}>
    <Frame name="_imgLimitBg0" look="row" tint={hex('#ff9a86')} height={36} anchorX={0} />
    <Frame name="_imgLimitBg1" look="row" tint={color.good} height={36} anchorX={0} />
    {Array.from({ length: LIMITS }, (_, i) => {
      // The names come from `limitNodes`, next to the `LIMITS` count, so they are not typed a
      // second time here. All the places are created up front, the first centred at 48 and each
      // next one `LIMIT_WIDTH` further. The two backgrounds are anchored at the left, so widening
      // them extends them only to the right.
      const [icon, label] = limitNodes(i);
      return (
        <node x={48 + i * LIMIT_WIDTH} width={60} height={30}>
          <node name={icon} width={28} height={28} x={-18}>
            <Sprite />
          </node>
          <Text name={label} size={font.tiny} bold align="left" x={0} width={44} />
        </node>
      );
    })}
  </node>
);

/**
 * `nodesOf` returns a list, and each template has a single root, hence the `[0]`. The written
 * positions agree with the widgets at the design size: the formation list, 330 wide at x -430,
 * starts at -595, which is 45 from the left edge at -640. Change both together. The mask is 1760
 * by 960, larger than the design size, so it still covers wider or taller screens. In `orders` the
 * layout is reversed and anchored at the right, so the first button, for battle, stands outermost
 * and the others follow to its left.
 */
export default (
  <node
    {...SIZE}
    is={part(embattle, {
      posPrefab: nodesOf(slotMark)[0],
      heroRectPrefab: nodesOf(slotTouch)[0],
      heroSpinePrefab: nodesOf(figure)[0],
    })}
  >
    <Widget left={0} right={0} top={0} bottom={0} />
    <BlockInput />
    <ChosenBackground />
    <Image name="_bgMask" path="kit/white" tint={color.deep} width={1760} height={960} />
    <node name="_rootContent" {...SIZE}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <node name="_team2pos" {...SIZE} />
      <node name="_team1pos" {...SIZE} />
      <node name="_plates" {...SIZE} />
      <node name="_nodeHeroRect" {...SIZE} />
      <TitleBar title="embattle_title" />
      <node name="head" {...SIZE}>
        <Widget top={0} />
        <Frame name="_imgBgZL" look="row" width={210} height={40} x={-298} y={324}>
          <Text lan="embattle_combat" size={font.small} tint={color.soft} align="left" x={-94} />
          <Text name="_labCombat" size={font.head} bold tint={color.gold} align="right" x={94} width={130} />
        </Frame>
        <Text name="_labAddHeroCount" size={font.small} bold align="left" x={-174} y={324} width={150} />
        <node name="_imgHalo_1" width={330} height={34} x={-370} y={276}>
          <Halo x={-74} />
          <Text
            name="_txtAdd"
            size={font.small}
            tint={color.good}
            outline={color.deep}
            align="left"
            x={22}
            width={220}
          />
        </node>
        <Halo name="_enemyHalo" x={4} y={276} />
        {Limit}
        <Frame name="_imgTimeoutBattle" look="row" width={240} height={36} x={-30} y={236}>
          <Text name="_labTimeoutBattle" size={font.small} tint={color.gold} width={220} />
        </Frame>
        <node name="_rootEnemyFormation" width={200} height={160} x={170} y={262} />
        <TextButton name="_btnTips" lan="embattle_hint" size={font.small} width={104} height={44} x={33} y={324} />
      </node>
      <TryLimit name="_rootTryHeroLimit" x={-250} y={156} active={false} />
      <node name="_rootPveSTDetailEmbattle" width={10} height={10} x={-468} y={190} />
      <node name="_rootFveFantasy" width={10} height={10} x={-420} y={100} />
      <node name="_bgQueueSelect" width={96} height={190} x={-580} y={40}>
        <Widget left={12} />
        <ToggleGroup />
        {[1, 2, 3].map((queue) => (
          <Tab
            name={`_ToggleQueue${queue}`}
            lan={`embattle_queue${queue}`}
            side
            size={font.small}
            width={92}
            height={50}
            y={62 - (queue - 1) * 60}
          >
            {part(Reminder)}
          </Tab>
        ))}
      </node>
      <node name="_nodeSetChoice" width={96} height={40} x={-580} y={180} />
      <node name="bottom" width={1280} height={96} anchorY={0} y={-360}>
        <Widget left={0} right={0} bottom={0} />
        <Image path="kit/shade" tint={{ ...color.deep, a: 220 }} width={1760} height={96} y={48} scaleY={-1} />
        <Row gap={8} y={46} anchorX={0} x={-628}>
          <Widget left={12} />
          {part(ClearOfNotch)}
          <Frame name="_btnFormation" look="buttonPlain" width={66} height={66}>
            <node name="_iconFormation" width={50} height={50}>
              <Sprite />
            </node>
          </Frame>
          <Configure name="_btnCfgShip" icon="_iconTech" lan="embattle_ship" unlock={SCIENCE_UNLOCK} />
          <Configure name="_btnCfgTactics" icon="_iconTactics" lan="embattle_tactics" unlock={TACTICS_UNLOCK} />
          <Configure name="_btnCfgExSkill1" icon="_iconOpenExSkillCfg1" lan="embattle_exSkill" />
          <Configure name="_btnCfgExSkill2" icon="_iconOpenExSkillCfg2" lan="embattle_exSkill" />
          <Support name="_btnCfgSupport1" />
          <Support name="_btnCfgSupport2" />
          <Support name="_btnCfgSupport3" />
          <Support name="_btnCfgSupport4" />
        </Row>
      </node>
      <Frame name="_imgFormationSelectBg" width={330} height={84} x={-430} y={-224}>
        <Widget left={45} bottom={94} />
        {part(ClearOfNotch)}
        <List
          name="_listFormation"
          horizontal
          width={310}
          height={70}
          space={62}
          cell={
            <Frame look="buttonPlain" width={58} height={58} is={ScrollViewEItem}>
              <node name="_icon" width={46} height={46}>
                <Sprite />
              </node>
              <Image name="_imgChosen" path="kit/select" width={58} height={58} />
            </Frame>
          }
        />
      </Frame>
      <node name="_nodeSelectHero" {...SIZE}>
        <Widget right={0} top={0} bottom={0} />
      </node>
      <node name="orders" width={560} height={60} anchorX={1} x={620} y={-314}>
        <Widget right={20} bottom={16} />
        {part(ClearOfNotch)}
        <Layout type="horizontal" reversed spacingX={12} />
        <TextButton name="_btn_go_battle" lan="embattle_battle" kind="main" width={180} />
        <TextButton name="_btn_save_formation" lan="embattle_save" kind="main" width={180} />
        <TextButton name="_btn_quick_add_hero" lan="embattle_quickAdd" width={140} />
        <TextButton name="_btnSwitchQueue" lan="embattle_switchQueue" size={font.small} width={120} />
        <TextButton name="_btnSetEquip" lan="embattle_setEquip" size={font.small} width={120} />
      </node>
    </node>
  </node>
);
