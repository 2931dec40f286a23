import { ActivityPage, Tab } from '@kit';
import { type Parts, type Piece, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';

/** Two cards behind tabs; the look of `TwoCards`. */
export const TwoCardsPage = ({ is, tabs }: { is: Parts; tabs: readonly [string, string] }): Piece => (
  <ActivityPage is={is}>
    <node name="tabs" width={500} height={52} y={274}>
      <ToggleGroup />
      {tabs.map((lan, i) => (
        <Tab name={`_toggle${i + 1}`} lan={lan} width={230} height={50} x={(i - 0.5) * 240} is={Reminder} />
      ))}
    </node>
    {tabs.map((_, i) => (
      <node name={`_card${i + 1}`} width={960} height={530} y={-32} />
    ))}
  </ActivityPage>
);
