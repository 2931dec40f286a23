/*
 * Shows the attributes in a dialog: the types in two rows on top, the camps in one row below.
 */
import { Column, Dialog, Row } from '@kit';
import { commanderStudyAttrPrefab } from '@/fleet/commander/study/commanderStudyAttrPrefab';
import { CAMPS, TYPES } from '@/fleet/commander/studyRows';
import { StudyAttr } from './commanderAttrItem';
import { StudyCamp } from './commanderStudyAttrItem';

/**
 * The first row takes three types and the second takes the rest. Three rows of 310 with gaps of 14
 * need 958 of the dialog's 1060.
 */
const lines = [TYPES.slice(0, 3), TYPES.slice(3)];

export default (
  <Dialog title="command_attributes" mask="_img_mask" width={1060} height={620} is={commanderStudyAttrPrefab}>
    <Column name="_layoutStudy_node" gap={10} y={150}>
      {lines.map((types) => (
        <Row gap={14}>
          {types.map((type) => (
            <StudyAttr name={`_attr${type}`} width={310} />
          ))}
        </Row>
      ))}
    </Column>
    <Row name="_layout_node" gap={12} y={-106}>
      {CAMPS.map((camp) => (
        <StudyCamp name={`_camp${camp}`} />
      ))}
    </Row>
  </Dialog>
);
