import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { HomeRightActiveType } from '#core/registries/mapEvents';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { fill } from '../main/Hud.scene';
import { FBButtonView } from './FBButtonView';

const [HUNT, SHOVEL, VOUCHER, CAVE] = [12, 407, 2, 61];
const now = (): number => Math.floor(DateUtil.serverNow() / 1000);

/** Sets rows of tables that the sample world lacks, for as long as the state is shown. */
function lend(place: Group, table: object, id: number, value: object): void {
    Object.assign(table, { [id]: value });
    place.onDispose(() => Reflect.deleteProperty(table, id));
}

const dig =
    (held: number) =>
    (place: Group): void => {
        fill(place);
        const cost = (count: number) => row('fortreasureCost', { cost: `${SHOVEL}#${count}`, price: `${VOUCHER}#5` });
        lend(place, cm.fortreasureCost, HUNT, [cost(1), cost(10)]);
        gd.bag.itemCount = { [SHOVEL]: held };
        gd.xunbao.xunbaoRecycleFlag = true;
        uim.show(UIType.DigButtonCtrl, new UIData(HUNT));
    };

export default windowScene('Extras', {
    'in a row': () => {
        uim.show(UIType.SkillCountCtrl, new UIData({ killCount: 5, name: '云瑶' }));
    },
    'battle between servers': () => {
        gd.honourbattle.scoreInfo = { selfScore: 120, enemyScore: 95 };
        gd.arpgInst.endTime = now() + 150;
        uim.show(UIType.PvpTopCtrl);
    },
    'fight without end': () => {
        const setting = { state1: false, value2: 0 };
        gd.player.settingDic[1178] = { ...setting, id: 1178, state: true, value: 103 };
        gd.player.settingDic[1179] = { ...setting, id: 1179, state: true, value: 5 };
        uim.show(UIType.SuperGuajiPop);
    },
    welcome: () => {
        Object.assign(gd.player, { career: 1, sex: 1, roleName: '云瑶' });
        uim.show(UIType.NewPlayerPop);
    },
    'dig, once': dig(3),
    'dig, nothing left': dig(0),
    trials: place => {
        fill(place);
        gd.player.tiyanTimeInfo = { rangePickEndTime: now() + 1234, autoRecyclingEndTime: now() + 93_784 };
        uim.show(UIType.TequanButtonCtrl);
    },
    'buttons of an instance': place => {
        fill(place);
        const { curMapId } = gd.map;
        lend(place, cm.mapPlay, curMapId, row('mapPlay', { mapType: 22 }));
        lend(
            place,
            cm.duplicate,
            CAVE,
            row('duplicate', { mapId: curMapId, duplicateType: HomeRightActiveType.TAN_MI_HUOQILIN }),
        );
        Object.assign(gd.arpgInst, { cfgId: CAVE, endTime: now() + 900 });
        Object.assign(gd.map, { config: cm.map[curMapId] });
        const view = place.addChild(new FBButtonView());
        view.show();
        view.onResize();
    },
});
