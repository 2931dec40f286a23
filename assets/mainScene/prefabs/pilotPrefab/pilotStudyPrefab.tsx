import { AmountStrip, color, Frame, font, Image, LearntRows, Text, TextButton } from '@kit';
import { pilotStudyPrefab } from '@/fleet/driver/pilotStudyPrefab';

export default (
  <Frame look="panel" width={960} height={560} is={pilotStudyPrefab}>
    <Text lan="driver_learnt" size={font.head} bold tint={color.gold} x={-240} y={226} width={400} />
    <Text lan="driver_learning" size={font.head} bold tint={color.accent} x={240} y={226} width={400} />
    <LearntRows group="Now" x={-240} y={90} />
    <Image path="kit/iconNext" tint={color.accent} width={36} height={36} y={90} />
    <LearntRows group="New" x={240} y={90} />
    <Text name="_labEmpty" lan="driver_nothingNew" tint={color.soft} x={240} y={90} width={380} />
    <AmountStrip name="_costs" width={500} x={-130} y={-110} />
    <TextButton name="_btnLearn" lan="driver_study" width={220} height={60} x={-130} y={-190} />
    <TextButton name="_btnSave" lan="driver_keep" kind="main" width={220} height={60} x={240} y={-190} />
  </Frame>
);
