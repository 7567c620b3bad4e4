/*
 * Two gallery scenes that fill the tables and game data their dialogs read, and only then open
 * them. The made-up table rows are removed again when the place is disposed.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { windowScene } from '#main/gallery';

export default windowScene('BattleDialogs', {
    inspiration: place => {
        const map = gd.map.curMapId;
        cm.guwu[map] = row('guwu', { gold: '499#2000', diamond: '2#20', gtime: 5, dtime: 5, attribute: '4#20' });
        place.onDispose(() => Reflect.deleteProperty(cm.guwu, map));
        Object.assign(gd.arpgInst, { guwuTimes: 3, myGoldTimes: 2, myDiamondCount: 5 });
        uim.show(UIType.GuwuAlert);
    },
    strongholds: place => {
        const ids = [101, 102, 103, 104, 105];
        // The yields run from 2 for stronghold 101 to 6 for 105.
        for (const id of ids) cm.kuafuduoqiNpc[id] = row('kuafuduoqiNpc', { id, add: id - 99, pointx: 10, pointy: 10 });
        place.onDispose(() => {
            for (const id of ids) Reflect.deleteProperty(cm.kuafuduoqiNpc, id);
        });
        // Only 101 and 103 have owners, so the other three show the text for unowned ones.
        gd.crossunionoccupy.allNpcInfo = ['101#桃园', '103#虎牢'];
        uim.show(UIType.DuoQiJuDianDialog);
    },
});
