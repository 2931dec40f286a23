/*
 * Lets the player choose a number of steps from one to six and confirm it with a button.
 */
import { Dialog, font, Row, Tab, Text, TextButton } from '@kit';
import { travelDiceNumChoice } from '@/economy/travel/board/travelDiceNumChoice';
import { ToggleGroup } from '@/engine';

/**
 * Each tab has its digit as both name and text, so the chosen node's name tells the number.
 */
export default (
  <Dialog title="travel_chooseSteps" width={640} height={360} is={travelDiceNumChoice}>
    <Text name="_labTip" lan="" size={font.body} y={76} width={500} />
    <Row name="_tabs" gap={10} y={8}>
      <ToggleGroup />
      {[1, 2, 3, 4, 5, 6].map((num) => (
        <Tab name={`${num}`} text={`${num}`} size={font.title} width={80} height={72} />
      ))}
    </Row>
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={220} height={58} y={-112} />
  </Dialog>
);
