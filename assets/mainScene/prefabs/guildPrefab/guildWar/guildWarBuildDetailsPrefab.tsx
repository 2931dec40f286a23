/*
 * Builds the details window of a war point: its picture and facts on top, team lists below, a team
 * panel to the right and a title bar. The lists share one cell prefab and take their row step from
 * `PEOPLE_ROW`, so the cell height and the spacing stay equal.
 */
import { Backdrop, color, Fill, Frame, font, HomeButton, IconButton, List, Text, TitleBar } from '@kit';
import { BlockInput, type Piece, Sprite } from '@/engine';
import { guildWarBuildDetailsPrefab } from '@/guild/war/guildWarBuildDetailsPrefab';
import { PEOPLE_ROW } from '@/guild/war/guildWarPointPeopleitemPrefab';
import guildWarPointPeopleitemPrefab, { WIDTH } from './guildWarPointPeopleitemPrefab';
import guildWarTeamPrefab from './guildWarTeamPrefab';

/**
 * Text starts at -96, clear of the icon, whose right edge is at -110. `as const` keeps `align` the
 * literal `left` rather than a plain string.
 */
const fact = { lan: '', align: 'left', x: -96, width: 350 } as const;

/** One side's teams under their number. */
const Teams = ({ name, count, list, x }: { name: string; count: string; list: string; x: number }): Piece => (
  <node name={name} width={WIDTH} height={430} x={x} y={-78}>
    <Text name={count} lan="" size={font.small} tint={color.soft} y={194} width={WIDTH} />
    <List
      name={list}
      width={WIDTH}
      height={380}
      y={-14}
      space={PEOPLE_ROW.height}
      cell={guildWarPointPeopleitemPrefab}
    />
  </node>
);

/**
 * The two `Teams` columns, 280 wide at x -146 and 146, fill the same area as the two-column
 * `_defenseMy` list, so the single list stands in for the pair rather than beside it. The window
 * has its own `BlockInput`, apart from the backdrop's, so touches on its body stop there instead
 * of falling through to `_mask`.
 */
export default (
  <node width={1280} height={720} is={guildWarBuildDetailsPrefab}>
    <Fill />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <Frame name="_main" look="window" width={610} height={620} y={-26}>
      <BlockInput />
      <node name="_buildIcon" width={180} height={150} x={-200} y={222}>
        <Sprite />
      </node>
      <Text name="_buildPos" size={font.head} bold {...fact} y={262} />
      <Text name="_buildBelong" size={font.small} {...fact} y={222} />
      <Text name="_buildScore" size={font.small} tint={color.gold} {...fact} y={192} />
      <Teams name="_defense" count="_defenseNum" list="_defenseScrollview" x={-146} />
      <Teams name="_attack" count="_attackNum" list="_attackScrollview" x={146} />
      <node name="_defenseMy" width={570} height={430} y={-78}>
        <Text name="_defenseMyNum" lan="" size={font.small} tint={color.soft} y={194} width={400} />
        <List
          name="_defenseMyScrollview"
          columns={2}
          width={570}
          height={380}
          y={-14}
          space={PEOPLE_ROW.height}
          cell={guildWarPointPeopleitemPrefab}
        />
      </node>
      <IconButton name="_btnClose" icon="iconClose" x={267} y={270} />
    </Frame>
    <node name="_teamPanel" width={610} height={620} x={318} y={-26}>
      {guildWarTeamPrefab}
    </node>
    <node name="_topLeft" width={1280} height={720}>
      <Fill />
      <TitleBar
        bar={
          <>
            <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 78, top: 12 }} />
            <HomeButton />
          </>
        }
      />
    </node>
  </node>
);
