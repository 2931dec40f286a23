/*
 * Builds the dialog that offers the download at login, with a tip text above one main button, run
 * by `downloadApp`.
 */
import { Dialog, font, Rich, TextButton } from '@kit';
import { downloadApp } from '@/app/login/downloadApp';

export default (
  <Dialog title="3_login33" width={640} height={340} is={downloadApp}>
    <Rich name="_labTips" size={font.body} width={520} y={10} />
    <TextButton name="_btnDownload" lan="3_login33" kind="main" width={240} y={-110} />
  </Dialog>
);
