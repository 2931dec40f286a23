/*
 * Shows a web view below the title bar of a full screen, with the home button in the bar.
 */
import { HomeButton, Screen } from '@kit';
import { thirdRechargePrefab } from '@/economy/recharge/thirdRechargePrefab';
import { WebView, Widget } from '@/engine';

/**
 * The widget pins the view to the edges but keeps 72 free on top: 648 + 72 = 720.
 */
export default (
  <Screen title="recharge_page" bar={<HomeButton />} is={thirdRechargePrefab}>
    <node name="_web" width={1280} height={648} is={WebView}>
      <Widget left={0} right={0} top={72} bottom={0} />
    </node>
  </Screen>
);
