import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcDeliverAndWaygetDialog } from './NpcDeliverAndWaygetDialog';

const [USUAL, MENU, MANY] = [4, 2, 24];
const [MAGISTRATE, COURIER] = [101, 110];

/** Opens a talk with somebody of the sample world; `more` changes what he offers. */
const talk =
    (kind: number, id: number, more: Partial<Row<'npc'>> = {}) =>
    (place: Group): void => {
        place.onDispose(() => NpcDialogManager.Instance.closeTip());
        const npc = cm.npc[id];
        if (npc) NpcDialogManager.Instance.showTips(kind, { ...npc, ...more });
    };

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
    'a maker': place => {
        const { compound } = cm;
        const recipe = row('compound', { id: 7, itemid1: '2001#3&2002#2&407#1', product: '2003#1', probability: 2500 });
        cm.compound = { 1: { 1: [recipe] } };
        place.onDispose(() => {
            cm.compound = compound;
        });
        uim.show(UIType.NpcDialog, new UIData({ ...cm.npc[MAGISTRATE], param: '7#下次再说#开始合成' }));
    },
    'groups of teleports': place => {
        const { deliver } = cm;
        const shown = Object.entries(deliver).map(([id, place]) => [id, { ...place, showCondition: '2' }]);
        cm.deliver = Object.fromEntries(shown);
        gd.player.level = 50;
        place.onDispose(() => {
            cm.deliver = deliver;
        });
        const groups = '城中#10801#10802#1#2&城外#1';
        uim.show(UIType.NpcDeliver, new UIData({ ...cm.npc[COURIER], deliver: groups }));
    },
});
