import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';

function lend(place: Group, table: object, key: number, value: object): void {
    Object.assign(table, { [key]: value });
    place.onDispose(() => Reflect.deleteProperty(table, key));
}

function prepare(place: Group): void {
    gd.arpgInst.endTime = Math.floor(DateUtil.serverNow() / 1000) + 432;
    lend(place, cm.global, 43306, row('global', { value: '1#10#3|2#30#1' }));
    lend(place, cm.global, 43316, row('global', { value: '1#0|2#20|3#50' }));
    lend(place, cm.global, 43380, row('global', { value: 5 }));
    for (const wave of [1, 2, 3]) lend(place, cm.mongenGame, wave, [row('mongenGame', { number: 4 + 2 * wave })]);
}

const guards =
    (currentIntegral: number, count: number, monsterDieCount: number) =>
    (place: Group): void => {
        prepare(place);
        receive(278002, { currentIntegral, count, lowerGuard: 1, seniorGuard: 0, monsterDieCount });
        uim.show(UIType.ShiMuShaoZhuBtnGroup);
        uim.show(UIType.ShiMuShaoZhuPanel);
    };

const towers =
    (scroe: number, wave: number, monsterCount: number) =>
    (place: Group): void => {
        prepare(place);
        receive(282002, { scroe, wave, hp: 100, monsterCount });
        uim.show(UIType.ChuanqitafangBtnGroup);
        uim.show(UIType.ChuanqitafangPanel);
    };

export default windowScene('Defences', {
    'guards, before the first wave': guards(0, 0, 0),
    'guards, one more can be had': guards(14, 2, 3),
    'guards, wave is over': guards(34, 2, 8),
    'towers, before the first wave': towers(0, 0, 0),
    'towers, among the waves': towers(24, 2, 9),
});
