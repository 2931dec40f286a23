/*
 * Lays out the screen shown before fighting a floor's guard: three enemy teams, the rewards and
 * what is needed to challenge.
 */
import { color, Frame, font, HomeButton, ItemList, Screen, TeamUnits, Text, TextButton } from '@kit';
import { pveMineGuard } from '@/modes/pve/mine/pveMineGuard';

/**
 * Places count from 1 because they also form the text keys and node names. Rows land at y = 118,
 * 20 and -78, and with a height of 92 they keep gaps of 6. A fourth row would run into the
 * rewards.
 */
export default (
  <Screen title="mine_guard" background="public/img/bg/deck" bar={<HomeButton />} is={pveMineGuard}>
    <Frame width={760} height={540} y={-20}>
      <Text name="_labFloor" lan="" size={font.title} bold y={226} width={600} />
      <Text lan="mine_guardTip" size={font.small} tint={color.soft} y={188} width={680} />
      {[1, 2, 3].map((place) => (
        <Frame name={`_queue${place}`} look="row" width={700} height={92} y={216 - 98 * place}>
          <Text lan={`embattle_queue${place}`} size={font.small} tint={color.soft} x={-290} width={100} />
          <TeamUnits name={`_units${place}`} width={560} x={50} />
        </Frame>
      ))}
      <ItemList name="_rewards" columns={3} lines={1} size={76} x={-190} y={-208} />
      <Text name="_labNeeded" lan="" size={font.small} x={190} y={-172} width={300} />
      <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={240} x={190} y={-220} />
    </Frame>
  </Screen>
);
