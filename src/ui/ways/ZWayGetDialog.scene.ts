import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

const [ORE, POTION, LARGE_POTION, TALISMANS, HONOUR] = [1001, 2001, 2003, 2, 13];

function open(itemId: number, level = 10): void {
    gd.player.level = level;
    uim.show(UIType.ZWayGetDialog, new UIData(null, itemId));
}

export default windowScene('ZWayGetDialog', {
    'sold and found': () => open(POTION),
    'too weak': () => open(LARGE_POTION, 3),
    'only found': () => open(ORE),
    'for money': () => open(TALISMANS),
    nowhere: () => open(HONOUR),
    many: () => {
        gd.player.level = 10;
        cm.wayGeter[9] = row('wayGeter', {
            storeId: '1#2#3#4#3100002',
            condition: '1#1#1#1#1',
            iconLink: '1#2#3#4#1#2',
        });
        uim.show(UIType.ZWayGetDialog3, new UIData(null, 9));
    },
});
