/*
 * Lays out a map screen with one glowing spot for each entry of newWorldConfig, and a title bar
 * and action buttons along the bottom. Titles and recovery buttons are not placed here:
 * newWorldPrefab receives one node of each kind as a part. _maskLayer comes last so that its
 * BlockInput lies over everything before it once it is made active.
 */
import { Image, Row, Screen, TextButton } from '@kit';
import { BlockInput, nodesOf, part, UIOpacity, Widget } from '@/engine';
import { newWorldConfig } from '@/mainline/newWorld/newWorldConfig';
import { newWorldPrefab } from '@/mainline/newWorld/newWorldPrefab';
import { Reminder } from '@/player/Reminder';
import { Unlock } from '@/player/Unlock';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import titleBar from '../mainLineTop1Prefab';
import recoveryButton from './newWorldRecoveryBtnPrefab';
import title from './newWorldTitlePrefab';

const WINDOW = { width: 1280, height: 720 };
/**
 * Goes to Unlock as cfgId on _btnAbyss; the two buttons beside it have no Unlock.
 */
const ABYSS = 246;
/**
 * nodesOf gives a list, and the layouts used here have a single root, so index 0 is the whole
 * title or button.
 */
const parts = { title: nodesOf(title)[0], recoveryButton: nodesOf(recoveryButton)[0] };

/**
 * Spot names count from 1 while the config counts from 0: entry 0 becomes _btn1. Reordering
 * newWorldConfig therefore changes which spot a name stands for.
 */
export default (
  <Screen title="7_newWorld2" background="mainScene/img/newWorld/map_bg" is={part(newWorldPrefab, parts)}>
    {newWorldConfig.map(({ pos: [x, y] }, i) => (
      <Image name={`_btn${i + 1}`} path="kit/glow" width={190} height={190} x={x} y={y}>
        <UIOpacity opacity={50} />
      </Image>
    ))}
    <node name="_titleLayer" {...WINDOW} />
    <node name="_spLayer" {...WINDOW}>
      <Image name="_nowSp" path="kit/hand" width={64} height={64} />
    </node>
    <node width={460} height={56}>
      <Widget left={28} bottom={20} />
      {part(ClearOfNotch)}
      {titleBar}
    </node>
    <Row gap={16}>
      <Widget right={28} bottom={20} />
      {part(ClearOfNotch)}
      <TextButton name="_btnAbyss" lan="7_abyss1" width={170}>
        {part(Reminder)}
        {part(Unlock, { cfgId: ABYSS })}
      </TextButton>
      <TextButton name="_btnRecovery" lan="recovery_13" width={170} />
      <TextButton name="_btnGate" lan="7_newWorld1" kind="main" width={200} />
    </Row>
    <node name="_maskLayer" {...WINDOW} active={false}>
      <BlockInput />
    </node>
  </Screen>
);
