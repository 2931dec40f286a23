/*
 * Registers the wordings of the mini-games as a side effect of being imported; it exports nothing,
 * so it has to be loaded before a screen asks for one of its keys.
 */
import { i18nMgr } from '@/core/i18nMgr';

// Each pair holds the Chinese wording first and the English one second. Screens name the keys as
// strings, so a key that changes here must change there too. The help text quotes the label of
// heroAssemble_auto in both languages, and heroPart_01 speaks of six parts, as many as
// heroAssemble has slots.
i18nMgr.addOwnTexts({
  miner_title: ['废弃矿井', 'Deserted mine'],
  miner_paid: ['奖励已放入仓库', 'The rewards are in your storage'],
  heroPart_title: ['打捞零件', 'Salvage'],
  heroPart_01: [
    '指挥官，一台机体在残骸带解体了。先把六个零件捞回来，再把它拼好吧。',
    'Commander, a unit has come apart in a field of wrecks. Let us fish out its six parts, and then put it together.',
  ],
  heroPart_pull: ['加速收回', 'Pull'],
  heroPart_go: ['开始打捞', 'Start'],
  heroPart_leave: ['现在离开，打捞到的零件会遗失。确定离开？', 'Leave now? The parts that you have found are lost.'],
  heroPart_complete: ['零件齐了！', 'All parts are here!'],
  heroPart_next: ['下一步：把它们拼成一台机体。', 'Next: make a unit of them.'],
  heroPart_assemble: ['开始拼装', 'Put it together'],
  heroAssemble_title: ['机体拼装', 'Put it together'],
  heroAssemble_desc: ['把零件拖到机体上它所属的位置。', 'Drag each part onto its place on the unit.'],
  heroAssemble_help: [
    '按住两侧的零件，拖到机体上发光的同名部位，靠近后会自动吸附。来不及时，剩下的零件会自动装好；也可以随时点击“自动拼装”。',
    'Hold a part and drag it to the glowing place on the unit: it snaps in when it is near. What is left when the time is up is put in for you, and so it is whenever you tap “Do it for me”.',
  ],
  heroAssemble_auto: ['自动拼装', 'Do it for me'],
  heroAssemble_late: ['时间到，剩下的交给工程组', 'Time is up. The engineers do the rest'],
  heroAssemble_done: ['严丝合缝！它随时可以出击，指挥官。', 'A perfect fit! This unit is ready for action, commander.'],
  heroAssemble_helped: [
    '工程组搭了把手，机体已经就绪。下次试试全部亲手完成？',
    'The engineers lent a hand, and the unit is ready. Will you do it all by yourself next time?',
  ],
});
