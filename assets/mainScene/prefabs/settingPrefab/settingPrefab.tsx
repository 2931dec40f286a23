/*
 * Lays out the settings dialog: three volume sliders above buttons for language, profile and
 * logout.
 */
import { Bar, Dialog, Image, Text, TextButton } from '@kit';
import { type Piece, ref, Slider } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { settingPrefab } from '@/player/settings/settingPrefab';

/**
 * Shared by the bar and the slider over it, so that both keep the same length.
 */
const TRACK = { width: 300, height: 12 };

/**
 * Node names grow from `name`: `_sliderMusic` also yields `_sliderMusicBar` and
 * `_sliderMusicKnob`, and the slider finds its knob by the latter. The slider node is 44 high over
 * a 12 high bar, which gives fingers more room.
 */
const Volume = ({ name, lan, y }: { name: string; lan: string; y: number }): Piece => (
  <node width={500} height={48} y={y}>
    <Text lan={lan} align="left" width={140} x={-240} />
    <Bar name={`${name}Bar`} {...TRACK} x={80} />
    <node name={name} width={TRACK.width} height={44} x={80}>
      <Slider handle={ref(`${name}Knob`)} />
      <Image name={`${name}Knob`} path="kit/knob" width={32} height={32} />
    </node>
  </node>
);

export default (
  <Dialog title="setting_title" width={600} height={470} is={settingPrefab}>
    <Volume name="_sliderMusic" lan="setting_music" y={120} />
    <Volume name="_sliderSound" lan="setting_sound" y={64} />
    <Volume name="_sliderVoice" lan="setting_voice" y={8} />
    <TextButton name="_btnLanguage" lan="setting_language" width={240} x={-130} y={-80} />
    <TextButton name="_btnProfile" lan="profile_title" width={240} x={130} y={-80} is={Reminder} />
    <TextButton name="_btnLogout" lan="setting_logout" kind="danger" width={240} y={-160} />
  </Dialog>
);
