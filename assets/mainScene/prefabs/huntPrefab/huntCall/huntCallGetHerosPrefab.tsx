/*
 * Shows the heroes gained as one centred row of cards; at a step of 200, five of them take 1000 of
 * the 1100.
 */
import { HuntCard, List, Result } from '@kit';
import { huntCallGetHerosPrefab } from '@/modes/challenge/hunt/huntCallGetHerosPrefab';

export default (
  <Result title="hunt_joined" height={330} is={huntCallGetHerosPrefab}>
    <List
      name="_list"
      width={1100}
      height={220}
      horizontal
      space={200}
      settings={{ center: true }}
      cell={<HuntCard name="huntCallHeroPrefab" />}
    />
  </Result>
);
