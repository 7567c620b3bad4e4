import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcDeliverAndWaygetDialog } from './NpcDeliverAndWaygetDialog';

const [USUAL, MENU, MANY] = [4, 2, 24];
const [MAGISTRATE, COURIER, POSTMASTER, ALCHEMIST] = [101, 110, 141, 142];

/** Opens a talk with somebody of the sample world; `more` changes what he offers. */
const talk =
    (kind: number, id: number, more: Partial<Row<'npc'>> = {}) =>
    (place: Group): void => {
        place.onDispose(() => NpcDialogManager.Instance.closeTip());
        const npc = cm.npc[id];
        if (npc) NpcDialogManager.Instance.showTips(kind, { ...npc, ...more });
    };

const window = (uiType: number, id: number) => (): void => void uim.show(uiType, new UIData(cm.npc[id]));

export default windowScene('NpcTalks', {
    teleporter: talk(USUAL, COURIER, { deliver: '1#2#20002' }),
    topics: talk(USUAL, MAGISTRATE),
    'a further text': place => {
        talk(USUAL, MAGISTRATE)(place);
        const [dialog] = baseLayer.getLayerByUIType(UILayer.npcDialogs).children;
        if (dialog instanceof NpcDeliverAndWaygetDialog)
            dialog.onTouchChange([0, '', '张角兄弟以太平道惑众，天下八州一时俱反。']);
    },
    'many teleports': talk(MANY, COURIER, { deliver: '1#2#10801#10802#20002#123140', wayGet: '1#2001' }),
    menu: talk(MENU, COURIER, { deliver: '1&城外#1|2&回城#2|3&城中各处#10801#10802' }),
    'a maker': window(UIType.NpcDialog, ALCHEMIST),
    'groups of teleports'(place) {
        const { level } = gd.player;
        place.onDispose(() => {
            gd.player.level = level;
        });
        gd.player.level = 5;
        window(UIType.NpcDeliver, POSTMASTER)();
    },
});
