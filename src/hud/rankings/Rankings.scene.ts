import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { YulanType } from './previews';
import { KillType } from './rankings';

const REWARD = '2001#10&407#5&2#50';
const HEROES = ['关云长', '张翼德', '赵子龙', '诸葛孔明先生门下第一弟子', '黄汉升'];
const places = Array.from({ length: 5 }, (_, at) => at + 1);

/** The tables that the sample world leaves empty. */
function fill(place: Group): void {
    const lend = (table: object, key: number, value: object): void => {
        const before: unknown = Reflect.get(table, key);
        Object.assign(table, { [key]: value });
        place.onDispose(() => Object.assign(table, { [key]: before }));
    };
    const closed = cm.open_level[UIType.DuoQiYuLanPop]; // as long as no event leads to it
    delete cm.open_level[UIType.DuoQiYuLanPop];
    place.onDispose(() => Object.assign(cm.open_level, { [UIType.DuoQiYuLanPop]: closed }));
    for (const kind of [1, 2, 3, 4, 5]) {
        const of = <T>(make: (n: number) => T): T[] => places.map(make);
        lend(
            cm.sbkkfRewardPoint,
            kind,
            of(id => row('sbkkfRewardPoint', { id, point: id, reward: REWARD })),
        );
        lend(
            cm.diyuReward,
            kind,
            of(id => row('diyuReward', { id, param: id, reward: REWARD })),
        );
        lend(
            cm.jiutian,
            kind,
            Object.fromEntries(of(id => [id, row('jiutian', { id, num: id, param: id, reward: REWARD })])),
        );
        const gifts = of(id => [id, row('kuafuduoqiJiangli', { id: id * 100, rank: id, giftid: REWARD })]);
        lend(cm.kuafuduoqiJiangli, kind, Object.fromEntries(gifts));
    }
    gd.diyuzhilu.diyuzhiluRankInfo = {
        jiFenRank: [],
        killRank: HEROES.map((name, at) => {
            const score = Long.createLongFromNumber(400 - 70 * at);
            return { ranking: at + 1, uid: Long.createLongFromNumber(at + 1), name, score };
        }),
    };
}

const open =
    (uiType: number, data?: number) =>
    (place: Group): void => {
        fill(place);
        uim.show(uiType, new UIData(data));
    };

export default windowScene('Rankings', {
    'border battle': open(UIType.BiqiRewardDialog),
    'nine heavens, kills': place => {
        fill(place);
        gd.jiutian.ranking = HEROES.map((name, at) => {
            const score = Long.createLongFromNumber(90 - 12 * at);
            return { ranking: at + 1, uid: Long.createLongFromNumber(at + 1), name, score };
        });
        uim.show(UIType.H5HomeJiuTianRankingDialog);
    },
    goddess: () => {
        gd.jiutian.nvshenTime = Math.floor(DateUtil.serverNow() / 1000) - 10;
        uim.show(UIType.H5HomeJiuTianNvShen);
    },
    ranking: open(UIType.RankCommonDialog, KillType.diyuzhilu),
    'siege rewards': open(UIType.YulanCommonDialog, YulanType.shenbingcheng),
    'two tabs': open(UIType.YulanCommonDialog, YulanType.diyuzhilu),
    'fight for land': open(UIType.DuoQiYuLanPop),
});
