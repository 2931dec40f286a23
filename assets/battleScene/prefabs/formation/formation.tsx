/*
 * Lists the saved line-ups, one row each, with a name, queue tabs, the units of the queue and four
 * orders. The bar at the top holds a switch between attack and defense, a help button and the home
 * button. `formation` drives the screen, and `formationItem` drives each row.
 */
import {
  color,
  Frame,
  font,
  HomeButton,
  IconButton,
  Image,
  List,
  Row,
  SavedQueue,
  Screen,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { part, ToggleGroup } from '@/engine';
import { formation } from '@/formation/saved/formation';
import { formationItem } from '@/formation/saved/formationItem';
import { Reminder } from '@/player/Reminder';

/**
 * The list's step is 206, so rows stand 10 apart.
 */
const ROW = { width: 1180, height: 196 };
/**
 * Both name texts use this and so lie on the same spot. `as const` keeps `align` as the literal
 * `left`; without it the type would widen to string.
 */
const name = { size: font.head, bold: true, align: 'left', x: -560, y: 62, width: 250 } as const;
const order = { width: 132, height: 48, size: font.small };

/**
 * Tab names count from 0 but their labels from 1, so `_ToggleQueue0` reads `embattle_queue1`. The
 * tabs' holder starts at -560, in line with the name above it.
 */
const LineUp = (
  <Frame name="formationItem" look="row" {...ROW} is={formationItem}>
    <Text name="_labNameI18n" lan="" {...name} />
    <Text name="_labName" {...name} />
    <Text
      name="_labWaiting"
      lan="formation_waiting"
      size={font.small}
      tint={color.soft}
      align="left"
      x={-560}
      width={250}
    />
    <node name="_nodeQueues" width={250} height={48} x={-435} y={-50}>
      <ToggleGroup />
      {[0, 1, 2].map((i) => (
        <Tab
          name={`_ToggleQueue${i}`}
          lan={`embattle_queue${i + 1}`}
          size={font.small}
          width={80}
          height={44}
          x={-84 + i * 84}
        >
          {part(Reminder)}
        </Tab>
      ))}
    </node>
    <SavedQueue x={-60} />
    <Row gap={12} x={420} y={32}>
      <TextButton name="_btnRename" lan="formation_rename" {...order} />
      <TextButton name="_btnReset" lan="formation_reset" {...order} />
    </Row>
    <Row gap={12} x={420} y={-32}>
      <TextButton name="_btnSort" lan="formation_sort" {...order} />
      <TextButton name="_btnSync" lan="formation_sync" {...order} />
    </Row>
  </Frame>
);

const tab = { size: font.small, bold: true, tint: color.dark, width: 116 };

/**
 * The marker comes before the labels, so the text stays readable above it. It is 124 wide and
 * starts under attack at -62; at 62 it covers defense.
 */
const Switch = (
  <Frame name="_btnTab" look="field" width={260} height={44} x={120} y={-36}>
    <Image name="_imgTab" path="kit/white" tint={color.accent} width={124} height={36} x={-62} />
    <Text name="_labTabAttack" lan="formation_attack" {...tab} x={-62} />
    <Text name="_labTabDefense" lan="formation_defense" {...tab} x={62} />
  </Frame>
);

const Bar = (
  <>
    {Switch}
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 84, top: 12 }} />
    <HomeButton />
  </>
);

export default (
  <Screen title="formation_title" is={formation} bar={Bar}>
    <List name="_scrollview" width={1200} height={630} y={-40} space={206} cell={LineUp} />
  </Screen>
);
