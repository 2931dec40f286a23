/*
 * Tries out a skeleton's skills and marks a touched point on the same background.
 */
import { color, Fill, IconButton, Image, Input, TextButton } from '@kit';
import { testSpine } from '@/devtools/layout/testSpine';
import { Skeleton } from '@/engine';

/**
 * The touch mark shares the parent of the skeleton, so both use the same coordinates, and comes
 * after it to be drawn on top. Skill buttons stand 130 apart, from x = -200 to 190.
 */
export default (
  <node width={1280} height={720} is={testSpine}>
    <Image name="_mask" path="kit/white" tint={color.deep} width={1280} height={720}>
      <Fill />
    </Image>
    <node name="_bg" width={1280} height={720}>
      <node name="_spine" x={-300} y={-200}>
        <Skeleton />
      </node>
      <Image name="_nodeTouch" active={false} path="kit/slot" tint={color.bad} width={24} height={24} />
    </node>
    <Input name="_editbox" width={320} x={-440} y={310} />
    {[0, 1, 2, 3].map((skill) => (
      <TextButton name={`_btnSkill${skill}`} text={`skill${skill}`} width={120} x={-200 + skill * 130} y={310} />
    ))}
    <IconButton name="_btnClose" icon="iconClose" x={600} y={320} />
  </node>
);
