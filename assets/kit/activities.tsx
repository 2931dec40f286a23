import { type NodeProps, type Parts, type Piece, Sprite, Widget } from '@/engine';
import { IconButton } from './buttons';
import { Fill, Frame, Image, Screen } from './frames';
import { ItemNum } from './items';
import { Row } from './layout';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';

/** The room beside the tabs of a container. */
export const PAGE = { width: 1000, height: 616 } as const;
const HEAD = 92;

interface ActivityPageProps extends NodeProps {
  /** The text keys of a headline and of the line below it; without a title the children have the whole page. */
  title?: string;
  text?: string;
  /** The names of the headline and of the label with the time that is left. */
  titleName?: string;
  time?: string;
  /** A picture behind the headline. */
  picture?: string;
}

/**
 * What a container of activities shows for one of them; children count from the middle of the room that is left.
 *
 *     <ActivityPage title="sevenActivity_title" time="_timeCoutdown" is={sevenActivity}>…</ActivityPage>
 */
export const ActivityPage = ({
  title,
  text,
  titleName = '_labTitle',
  time = '_labTime',
  picture = 'public/img/bg/hangar',
  children,
  ...props
}: ActivityPageProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Fill />
    <Frame name="page" look="panel" {...PAGE} x={124} y={-36}>
      {title !== undefined && (
        <node name="head" width={PAGE.width - 4} height={HEAD} y={(PAGE.height - HEAD) / 2 - 2}>
          <Image name="picture" path={picture} width={PAGE.width - 4} height={HEAD} tint={{ ...color.white, a: 90 }} />
          <Text
            name={titleName}
            lan={title}
            size={font.title}
            bold
            align="left"
            x={-PAGE.width / 2 + 28}
            y={text === undefined ? 0 : 16}
            width={640}
          />
          {text !== undefined && (
            <Text
              lan={text}
              size={font.small}
              tint={color.soft}
              align="left"
              x={-PAGE.width / 2 + 28}
              y={-22}
              width={640}
            />
          )}
          <Text
            name={time}
            lan=""
            size={font.small}
            tint={color.gold}
            align="right"
            x={PAGE.width / 2 - 26}
            width={280}
          />
        </node>
      )}
      <node
        name="content"
        width={PAGE.width}
        height={PAGE.height - (title === undefined ? 0 : HEAD)}
        y={title === undefined ? 0 : -HEAD / 2}
      >
        {children}
      </node>
    </Frame>
  </node>
);

interface ActivityHubProps {
  is: Parts;
  title: string;
  /** One tab, and its height with the gap to the next. */
  tab: Piece;
  space: number;
  background?: string;
}

export const TAB_WIDTH = 212;

/** A container of activities: its tabs at the left, and room for their panels, which are an `ActivityPage` each. */
export const ActivityHubScreen = ({ is, title, tab, space, background }: ActivityHubProps): Piece => (
  <Screen title={title} background={background} back="_btnClose" bar={bar} is={is}>
    <node name="_bg" width={1560} height={720}>
      <Sprite />
    </node>
    <node name="_NodeA" width={1280} height={720}>
      <Fill />
    </node>
    <node name="_fitScreenDigging" width={1280} height={720}>
      <Fill />
      <node name="tabs" width={TAB_WIDTH} height={616} x={-510} y={-36}>
        <Widget left={24} />
        <Frame look="row" width={TAB_WIDTH + 24} height={616} />
        <List name="_scrollview" width={TAB_WIDTH} height={616} space={space} cell={tab} />
      </node>
    </node>
  </Screen>
);

const bar = (
  <Row name="bar" gap={10}>
    <Widget right={20} top={12} />
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} />
    <ItemNum name="_itemNum1" />
    <ItemNum name="_itemNum2" />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);
