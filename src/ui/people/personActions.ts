import { Capability } from '#core/Capability';
import type { Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { MapClass } from '#core/registries/MapClass';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { FriendModel } from '#net/messages/groups/FriendModel';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { TradeModel } from '#net/messages/groups/TradeModel';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { leaveWindow } from '../travelFrom';
import type { MenuEntries } from './PersonMenu';

export interface Person {
    uid: Long;
    name: string;
}

/** From where a player is looked at: the answer opens what he wears. */
const CHAT_MENU = 1;
/** How the chat windows are told to begin with a private talk. */
const PRIVATE_CHAT = 2;
/** Map classes without trade. */
const NO_TRADE: readonly number[] = [43, MapClass.shared, MapClass.beastMountain];
/** Lists of people, by their numbers in messages. */
export const PEOPLE = { friends: 1, recent: 2, enemies: 3, blacklist: 4, applicants: 5 } as const;

const take = (kind: number) => (person: Person) => FriendModel.ins().send6(kind, person.uid);

/** Whoever has no team founds one first. */
function teamUp({ uid }: Person): void {
    if (gd.group.myTeam) GroupModel.ins().send14(uid);
    else {
        gd.group.fromId = uid;
        GroupModel.ins().send4();
    }
}

/** What can be done about somebody, by the words on the menu. */
export const PERSON_ACTIONS = {
    查看信息: ({ uid }) => gd.chat.sendGetPlayerInfo(uid, CHAT_MENU),
    私聊({ uid, name }) {
        const window = Capability.mobileUI ? UIType.H5ChatmaxCtrl : UIType.ChatMaxCtrl;
        uim.show(window, new UIData(undefined, PRIVATE_CHAT, uid, name));
    },
    添加好友({ uid }) {
        if (gd.friend.isInHeiMingDan(uid)) ncm.err(Lang.get('对方在你的黑名单中，请先从黑名单中删除'));
        else FriendModel.ins().send4(PEOPLE.friends, uid, '');
    },
    组队: teamUp,
    邀请组队: teamUp,
    交易({ uid }) {
        if (NO_TRADE.includes(gd.map.config?.cls ?? 0)) ncm.err(Lang.get('当前地图禁止交易'));
        else TradeModel.ins().send1(uid);
    },
    邀请入会({ uid }) {
        if (gd.union.haveUnion) UnionModel.ins().send56(uid);
        else ncm.err(Lang.get('您还未加入行会'));
    },
    拉黑: ({ uid }) => FriendModel.ins().send4(PEOPLE.blacklist, uid, ''),
    删除好友: take(PEOPLE.friends),
    删仇敌: take(PEOPLE.enemies),
    删黑名单: take(PEOPLE.blacklist),
} satisfies Record<string, (person: Person) => void>;

export type PersonAction = keyof typeof PERSON_ACTIONS;

/** What a menu in a window offers about somebody. */
export const actionsOn = (person: Person, texts: readonly PersonAction[], part: Control): MenuEntries =>
    texts.map(text => [text, () => run(text, person, part)] as const);

function run(text: PersonAction, person: Person, part: Control): void {
    PERSON_ACTIONS[text](person);
    if (text === '私聊' && !Capability.mobileUI) leaveWindow(part); // it would cover the chat
}
