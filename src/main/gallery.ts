import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DataManager, type ModelClasses } from '#core/DataManager';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { ConfigManager } from '#core/loading/ConfigManager';
import { baseLayer } from '#core/MainLayer';
import type { Updaters } from '#core/start/updaters';
import { getCol } from '#core/text/getCol';
import type { UIData } from '#core/UIData';
import { VekGame } from '#core/VekGame';
import type { Group } from '#kit/Group';
import { type Scene, type SceneState, scene } from '#kit/gallery/scene';
import { Image } from '#kit/Image';
import { labelRules } from '#kit/Label';
import { GameObserverManager } from '#net/GameObserverManager';
import { type AnswerArgs, encodeAnswer, type InId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { stage } from '#platform/stage';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { NoticeManager } from '#ui/notices/NoticeManager';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { PopCommon } from '#ui/PopCommon';
import { provideViews } from '#ui/start';
import { TipsManager } from '#ui/tips/TipsManager';
import type { UIBase } from '#ui/UIBase';
import { plainTables, tables } from '../../content/tables/tables';
import { standIn } from '../../tests/harness/standIns';
import { classes } from './classes';
import './windows';

const BACKDROP = 'resource/qufu_resource1/bg_zd_1.webp';
const game = VekGame.Instance;

/** Makes windows work without a game: with the sample tables, and with models that know nothing yet. */
export default function setUp(): void {
    standIn();
    provideViews({ find: name => classes[name] });
    for (const [name, table] of Object.entries({ ...tables, ...plainTables }))
        ConfigManager.Instance.parseCfg(name, structuredClone(table));
    CommonUtils.setGlobalConfigValue();
    Logic.init();
    labelRules.style = style => (cm.textstyle[style] ? { color: getCol(style), size: cm.textstyle[style].size } : null);
    baseLayer.initContainer(game.offsetView);
    (Reflect.get(game, 'updaters') as Updaters).start();
    new GameObserverManager().init();
    DataManager.Instance.init(classes as ModelClasses);
    uim.init();
    ncm.init();
    stage.onResize(() => game.onResizeHandler());
}

/** What the server would send: the models take it as in the game. */
export function receive<Id extends InId>(id: Id, ...value: AnswerArgs<Id>): void {
    wire.received(id, new InBuffer(encodeAnswer(id, ...value)));
}

/**
 * A window, page or tip in named states. Each state sets up what it needs and opens what it shows, mostly with `uim.show`;
 * pages are added to `place`. Everything is closed and forgotten again.
 */
export const windowScene = (name: string, states: Record<string, SceneState>): Scene =>
    scene({
        name,
        states: Object.fromEntries(
            Object.entries(states).map(([state, open]) => [state, (place: Group) => openIn(place, open)]),
        ),
    });

/** Shows a page in a window with tabs, as the game does. `data`: what it is opened with. */
export const inWindow =
    (make: () => UIBase, data?: () => UIData): SceneState =>
    place => {
        const window = Object.assign(new PopCommon(), { horizontalCenter: 0, verticalCenter: 0 });
        baseLayer.popLayer.addChild(window);
        place.onDispose(() => window.dispose());
        window.radioName = ['页签', '其他'];
        window.show();
        window.group_page.addChild(make()).show(data?.());
    };

function openIn(place: Group, open: SceneState): void | Promise<void> {
    const backdrop = place.addChild(new Image(BACKDROP));
    Object.assign(backdrop, { left: 0, right: 0, top: 0, bottom: 0 });
    DataManager.Instance.forget();
    place.view.addChild(game.offsetView);
    game.onResizeHandler();
    place.onDispose(() => {
        uim.hideAllUI();
        AlertDlgManager.ins.destroy();
        TipsManager.Instance.closeTip();
        NpcDialogManager.Instance.closeTip();
        if (ncm instanceof NoticeManager) ncm.clear();
        game.offsetView.removeFromParent(); // it outlives the scene
    });
    return open(place);
}
