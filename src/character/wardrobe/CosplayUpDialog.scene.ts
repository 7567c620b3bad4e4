import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';

const [TITLE, ROBE, GOWN, SABRE] = [1002, 1101, 1103, 1201];

function open(titleId: number, slot: number, level = 10): void {
    Object.assign(gd.player, { career: 1, sex: 1, level });
    Object.assign(gd.bag, { getCount: () => 900 });
    receive(
        33005,
        Object.keys(cm.title).map(id => ({ titleId: Number(id), level: 1, timeout: 0 })),
    );
    receive(33022, [`${titleId}#${slot}`, `${GOWN}#1`]);
    uim.show(UIType.CosplayUpDialog, new UIData(titleId));
}

export default windowScene('CosplayUpDialog', {
    clothes: () => open(ROBE, 1),
    weapon: () => open(SABRE, 1),
    'a title that is too dear': () => open(TITLE, 3),
    'level too low': () => open(ROBE, 2, 3),
    'highest level': () => open(ROBE, 5),
});
