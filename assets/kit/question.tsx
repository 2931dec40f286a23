import { Layout, type Parts, type Piece } from '@/engine';
import { TextButton } from './buttons';
import { Dialog } from './frames';
import { Row } from './layout';

/** The dialog of a question, as high as what it says; the buttons get their words from its component. */
export const QuestionDialog = ({ is, children }: { is: Parts; children: Piece }): Piece => (
  <Dialog is={is} width={640} closable={false}>
    <Layout type="vertical" paddingTop={56} paddingBottom={44} spacingY={28} />
    {children}
    <Row name="_buttons" gap={36}>
      <TextButton name="_btnL" label="_labBtnL" lan="3_common1" width={200} />
      <TextButton name="_btnR" label="_labBtnR" lan="3_common2" width={200} kind="main" />
    </Row>
  </Dialog>
);
