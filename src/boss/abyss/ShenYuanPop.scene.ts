import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';

const long = Long.createLongFromNumber;
const [OWN, INSTANCE] = [77, 160190];
const NAMES = ['赵子龙', '关云长', '马云禄', '徐庶', '典韦'];
const THINGS = ['499#2000', '2001#5', '407#2', '1007#2', '404#3', '408#2'];

function lend(place: Group, table: object, key: number | string, value: object): void {
    Object.assign(table, { [key]: value });
    place.onDispose(() => Reflect.deleteProperty(table, key));
}

function prepare(place: Group): void {
    Object.assign(gd.player, { level: 9, uid: long(OWN), roleName: NAMES[0] });
    Object.assign(gd.arpgInst, { cfgId: INSTANCE });
    const setting = (id: number, value: string): void => lend(place, cm.global, id, row('global', { value }));
    setting(43456, '499&2001&407&404#2001&407&408');
    setting(43457, '407#1&407#3');
    setting(43468, '7#9');
    for (const [at, itemid] of THINGS.entries())
        lend(
            place,
            cm.shenyuanfanpai,
            at + 1,
            row('shenyuanfanpai', { id: at + 1, duplicateid: INSTANCE, itemid, rare: Number(at === 3) }),
        );
    gd.shenYuanData.getRandReward();
    const daily: Record<number, object> = {};
    for (const group of [1, 2, 3]) {
        const steps = Array.from({ length: 10 }, (_, at) => {
            const id = 100 * group + at + 1;
            lend(place, cm.goals, id, row('goals', { count: 5 * (at + 1) }));
            lend(
                place,
                cm.task,
                id,
                row('task', { id, type: 9000 + id, goals: String(id), rewards: `2001#${at + 1}` }),
            );
            const state = at + 1 < 3 * group ? 4 : at + 1 === 3 * group && group < 3 ? 3 : 2;
            daily[9000 + id] = { id, type: 9000 + id, state, goalDataList: [{ goalId: id, curCount: 14 * group }] };
            const look = {
                titleIcon: `art_${['flame', 'skull', 'crown'][group - 1]}`,
                txt: `累计击败深渊魔物${5 * (at + 1)}只`,
            };
            return row('shenyuantask', { id, group, star: at + 1, taskId: id, ...look });
        });
        lend(place, cm.shenyuantask, group, steps);
    }
    Object.assign(gd.task, { dailyTaskDic: daily });
}

const tab =
    (index: number, then: () => void = () => {}) =>
    (place: Group): void => {
        prepare(place);
        uim.show(UIType.ShenYuanPop, new UIData(undefined, index));
        then();
    };
const rewards = NAMES.slice(0, 4).map((roleName, at) => ({ uid: long(OWN + at), cfgId: at + 1, roleName }));

export default windowScene('ShenYuanPop', {
    doors: tab(0),
    achievements: tab(1),
    records: tab(4, () =>
        receive(71082, [
            { time: long(DateUtil.serverNow()), roleName: '赵子龙', groupTeamName: NAMES },
            { time: long(DateUtil.serverNow() - 9e6), roleName: '典韦', groupTeamName: ['典韦', '徐庶'] },
        ]),
    ),
    'no records': tab(4),
    'run is over': place => {
        prepare(place);
        receive(83016, rewards);
    },
    cards: place => {
        prepare(place);
        uim.show(UIType.ShenYuanTurnCard, new UIData(rewards));
    },
});
