/*
 * The main screen of the capsule activity: the machine in the middle, a column of four buttons at
 * the left and a bar with two item counts and the home button.
 */
import { CapsuleMachine, font, IconButton, ItemNum, Row, Screen, Text, TextButton } from '@kit';
import { abountyPrefab } from '@/activities/capsules/abountyPrefab';
import { Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';

const bar = (
  <Row name="bar" gap={10}>
    <Widget right={20} top={12} />
    <ItemNum name="_itemNum1" />
    <ItemNum name="_itemNum2" />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);

/**
 * Shared by the four side buttons, which add their own y in steps of 80 (150, 70, -10, -90); at a
 * height of 64 that leaves gaps of 16.
 */
const side = { width: 200, height: 64, x: -480 };

export default (
  <Screen title="abounty_title" background="public/img/bg/deck" bar={bar} is={abountyPrefab}>
    <Text name="_time" lan="" size={font.small} y={264} width={400} />
    <CapsuleMachine y={-20} />
    <TextButton name="_btnTask" lan="abounty_tasks" {...side} y={150} is={Reminder} />
    <TextButton name="_btnReward" lan="abounty_daily" {...side} y={70} is={Reminder} />
    <TextButton name="_btnShop" lan="abounty_shop" {...side} y={-10} />
    <TextButton name="_btnExchange" lan="draws_exchange" {...side} y={-90} />
  </Screen>
);
