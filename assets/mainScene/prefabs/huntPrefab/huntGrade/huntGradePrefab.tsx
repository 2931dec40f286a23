/*
 * Lays out the full-screen grading scene: title, grade picture with its effect, and a band with
 * the instructor and the texts. It holds the pieces of several stages at once: the titles overlap,
 * and the start and confirm buttons share one spot, so only those of one stage can sensibly be
 * visible.
 */
import { Background, color, Fill, Frame, font, HomeButton, Image, Rich, Text, TextButton } from '@kit';
import { BlockInput, Skeleton, Sprite } from '@/engine';
import { huntGradePrefab } from '@/modes/challenge/hunt/huntGradePrefab';

const PICTURES = 'mainScene/img/huntPrefab/huntGradePrefab/';
/**
 * Spans -320 to 440, starting 10 to the right of the instructor, whose picture ends at -330. A y
 * given after the spread wins: the first title moves up to -164 to make room for the time at -212,
 * while the other two keep -186.
 */
const words = { x: 60, y: -186, width: 760 } as const;

export default (
  <node width={1280} height={720} is={huntGradePrefab}>
    <Fill />
    <BlockInput />
    <Background name="bg" path="public/img/bg/deck" />
    <Text name="_txtTitle" lan="hunt_grade" size={40} bold outline={color.deep} y={232} width={700} />
    <node name="_grade" width={440} height={330} y={96}>
      <node name="_img_bg_grade" width={440} height={330}>
        <Sprite />
      </node>
      <Text name="_txtGradeLevel" size={52} bold outline={color.deep} y={-104} width={200} />
    </node>
    <node name="_gradeAni" y={100}>
      <node name="_spine_effect3">
        <Skeleton />
      </node>
    </node>
    <node name="_imgGrade" width={200} height={200} y={130}>
      <Sprite />
    </node>
    <Frame name="_dialog" look="band" border={[0, 4, 0, 4]} width={1560} height={170} y={-180}>
      <Image path={`${PICTURES}instructorHalf`} width={240} height={300} x={-450} y={60} />
    </Frame>
    <Text name="_txtTitle1" lan="hunt_grade1st" size={font.head} {...words} y={-164} />
    <Text name="_speceTime" lan="" size={font.small} tint={color.gold} {...words} y={-212} />
    <Text name="_txtTitle2" lan="hunt_grade2nd" size={font.head} tint={color.accent} {...words} />
    <Rich name="_txtTitle3" size={font.head} {...words} />
    <TextButton name="_btnGrade" lan="hunt_gradeStart" kind="main" width={240} y={-308} />
    <TextButton name="_btnConfirm" lan="hunt_gradeEnd" kind="main" width={240} y={-308} />
    <HomeButton />
  </node>
);
