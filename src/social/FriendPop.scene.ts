import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';

const DATE = 1_790_000_000;
const [MAIL, FRIENDS, TEAM] = [0, 1, 2];

const open =
    (tab: number, prepare: () => void = () => {}): SceneState =>
    () => {
        gd.serv.heart(Long.from(DATE * 1000));
        Object.assign(gd.player, { uid: Long.from(1), roleName: '赵子龙' });
        prepare();
        uim.show(UIType.FriendPop, new UIData(undefined, tab));
    };

const mail = (id: number, state: number, title: string, senderName: string, items = '') => ({
    id,
    type: 1,
    state,
    time: DATE - id * 5000,
    title,
    senderName,
    items,
    content:
        '初来乍到，这些军粮与伤药且先收下。<br>若有负伤，服用<a href="event:item|2|2001"><u>小还丹</u></a>即可；诸事不明，可先看看<a href="event:open|301|0|0"><u>任务</u></a>。',
});
const mails = (): void =>
    receive(36002, [
        mail(1, 2, '涿郡太守 · 榜文', '刘焉'),
        mail(2, 1, '义军军需', '邹靖', '499#200&2#50&2001#5&1101#3&1013#2'),
        mail(3, 0, '行会红利', '桃园义社', '1#3000'),
        mail(4, 2, '拍卖所得', '牙行', '20#300&1001#10'),
    ]);

const person = (uid: number, name: string, hoursAway = 0) => ({
    uid,
    name,
    level: 20 + uid,
    career: 1 + (uid % 3),
    sex: 1,
    offline: hoursAway && (DATE - hoursAway * 3600) * 1000,
});
const people = (applyList: ReturnType<typeof person>[] = []): void =>
    receive(100001, {
        friendList: [person(2, '刘玄德', 5), person(3, '关云长'), person(4, '张翼德'), person(5, '诸葛孔明', 80)],
        zuijinList: [person(6, '马云禄')],
        choudiList: [],
        hmdList: [],
        applyList,
    });

const card = (rid: number, name: string, unionName = '') => ({
    rid,
    name,
    level: 30 + rid,
    career: 1 + (rid % 3),
    sex: 1,
    unionName,
});
const members = [card(3, '关云长', '桃园义社'), card(1, '赵子龙', '桃园义社'), card(4, '张翼德')];

export default windowScene('FriendPop', {
    mail: open(MAIL, mails),
    'no mail': open(MAIL),
    friends: open(FRIENDS, () => people([person(9, '孙仲谋')])),
    'friends to be': () => {
        people([person(9, '孙仲谋'), person(11, '周公瑾', 2)]);
        uim.show(UIType.FriendApplyDialog);
    },
    team: open(TEAM, () => {
        Object.assign(gd.group, { fromId: Long.from(9) });
        receive(101008, { groupBean: { groupId: 5, leaderId: 3, members } });
    }),
    'no team': open(TEAM),
    'find somebody': () => {
        uim.show(UIType.FriendPop_ss, new UIData(1));
    },
    'whom to invite': () => {
        uim.show(UIType.TeamInviteDialog);
        receive(101018, members);
    },
    'who wants to join the team': () => {
        receive(
            101011,
            members.map(basicPlayerBean => ({ basicPlayerBean })),
        );
        uim.show(UIType.TeamApplyDialog);
    },
});
