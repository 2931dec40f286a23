/*
 * The frame of the battle settings: a bar with page tabs and queue tabs, and a holder for each
 * page. Tabs and holders are both made from CONFIG_PAGES, so a page added there gets both, and
 * needs a text under its battleCfg_ key.
 */
import { font, Screen, Tab } from '@kit';
import { battleCfg, CONFIG_PAGES } from '@/battle/ui/config/battleCfg';
import { Layout, part, ToggleGroup, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';

/** Tabs of the pages, and at the right those of the queues. */
const Bar = (
  <>
    <node name="_tabs" width={10} height={54} anchorX={0} x={-418} y={-36}>
      <Layout type="horizontal" spacingX={4} />
      <ToggleGroup />
      {CONFIG_PAGES.map((page) => (
        <Tab name={`_tab_${page}`} lan={`battleCfg_${page}`} width={140}>
          {part(Reminder)}
        </Tab>
      ))}
    </node>
    <node name="_queues" width={10} height={44} anchorX={1} x={628} y={-36}>
      <Widget right={12} />
      <Layout type="horizontal" />
      <ToggleGroup />
      {[1, 2, 3, 4, 5].map((queue) => (
        <Tab name={`_ToggleQueue${queue}`} lan={`battleCfg_queue${queue}`} size={font.small} width={58} height={44} />
      ))}
    </node>
  </>
);

/**
 * The holders are empty and inactive here, so no page shows until one is switched on.
 */
export default (
  <Screen title="battleCfg_title" is={battleCfg} bar={Bar}>
    {CONFIG_PAGES.map((page) => (
      <node name={`_page_${page}`} width={1280} height={630} y={-40} active={false} />
    ))}
  </Screen>
);
