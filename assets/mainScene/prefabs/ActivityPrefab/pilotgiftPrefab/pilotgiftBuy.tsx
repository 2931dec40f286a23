/*
 * Lays out the fund's purchase dialog: two items side by side with a caption each, above the buy
 * button.
 */
import { color, Dialog, font, ItemIcon, Text, TextButton } from '@kit';
import { pilotgiftBuy } from '@/activities/open_server/fund/pilotgiftBuy';

/**
 * i places the pair evenly around the centre, at x -130 and 130. The name also completes the
 * caption key, as in pilotgift_now.
 */
export default (
  <Dialog title="" width={640} height={430} is={pilotgiftBuy}>
    {(['_now', '_all'] as const).map((name, i) => (
      <>
        <ItemIcon name={name} size={120} x={260 * i - 130} y={44} />
        <Text lan={`pilotgift${name}`} size={font.small} tint={color.soft} x={260 * i - 130} y={-44} width={240} />
      </>
    ))}
    <TextButton name="_btnBuy" label="_price" lan="" kind="main" width={230} height={60} y={-136} />
  </Dialog>
);
