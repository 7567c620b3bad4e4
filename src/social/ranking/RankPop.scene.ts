import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type ViewedEquip, viewedEquip } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';

const NAMES = [
    '吕奉先',
    '关云长',
    '赵子龙',
    '诸葛孔明',
    '周公瑾',
    '张翼德',
    '马孟起',
    '黄汉升',
    '典韦',
    '许仲康',
    '孙仲谋',
];

const rows = NAMES.map((name, at) => ({
    uid: at + 1,
    name,
    career: 1 + (at % 3),
    level: 60 - at,
    rein: 0,
    unionName: at % 2 ? '桃园义社' : '',
    tongTianRoadId: 0,
    huoSha: 0,
    bean: at ? null : { isMember: true, level: 8, yearPay: true, luxury: true },
    extraBean: null,
}));
const WORN = { 1: 101130, 5: 102131, 2: 104030, 3: 105030, 7: 106030, 6: 107030, 8: 108030 };
const worn = Object.entries(WORN).map(([position, itemId]) => ({
    ...(blank(viewedEquip) as ViewedEquip),
    subtype: Number(position),
    uniqueId: Long.from(itemId),
    itemId,
}));

export default windowScene('RankPop', {
    levels: () => {
        gd.player.uid = Long.from(3);
        uim.show(UIType.RankPop);
        receive(26002, { rankDataBean: rows });
        const looks = { career: 1, sex: 1, level: 60, unionName: '并州狼骑' };
        receive(6007, { ...blankAnswer(6007), ...looks, equipItemBeanList: worn });
    },
    nobody: () => {
        uim.show(UIType.RankPop);
    },
});
