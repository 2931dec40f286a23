import { Bar, color, Text } from '@kit';
import { Widget } from '@/engine';
import { waveChallengeWave } from '@/modes/challenge/activity/waveChallengeWave';

// At the left of a boss's own bar.
export default (
  <node width={240} height={40} is={waveChallengeWave}>
    <Widget top={112} centerX={-316} />
    <Bar name="_progressBar" width={220} height={14} />
    <Text name="_labProgressWave" bold outline={color.deep} y={20} width={200} />
  </node>
);
