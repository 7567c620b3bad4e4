import { BossConst } from '#core/contracts/BossContract';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';

const [CAMP, RUINS] = [160001, 160002];

function meet(level: number): void {
    gd.player.level = level;
    const boss = (mapId: number, hp: number, reliveTime: number, ownerName: string) => ({
        mapId,
        hp: Long.from(hp),
        hpTotal: Long.from(1800),
        dieState: Number(!hp),
        reliveTime,
        ownerName,
        num: 2,
        forgeryId: 0,
    });
    const bosses = [boss(CAMP, 0, 75, '马云禄'), boss(RUINS, 4000, 0, '')];
    receive(73010, { mapType: 1, curNum: 7, maxNum: 10, restoreTime: 431, bosses });
    receive(73015, [{ mapId: CAMP, remind: 1, doubleReward: 0 }]);
}

export default windowScene('BossARPGListPop', {
    strong: () => {
        meet(10);
        uim.show(UIType.BossARPGListPop);
    },
    'one is closed': () => {
        meet(5);
        uim.show(UIType.BossARPGListPop, new UIData(undefined, 1, CAMP));
    },
    'nothing told': () => void uim.show(UIType.BossARPGListPop),
    reminders: () => {
        meet(10);
        uim.show(UIType.BossRemindPop, new UIData(gd.boss.getBossListByType(1, BossConst.Play_Arpg)));
    },
    'one is back': () => void uim.show(UIType.BossReviveTips, new UIData(CAMP, BossConst.Play_Arpg)),
});
