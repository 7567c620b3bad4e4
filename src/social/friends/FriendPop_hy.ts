/*
 * Shows one of four lists of people at a time, with a menu for the tapped person and a button for
 * adding somebody. The chosen radio button picks a row of LISTS, and showFriendList fills the
 * whole window from that row. It runs when the tab changes, on refr and on notifications, so the
 * list, the menu and the captions stay in step. The data itself stays in gd.friend; this window
 * only keeps a sorted copy.
 */
import type { FriendBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { actionsOn, PEOPLE, type PersonAction } from '#ui/people/personActions';
import { UIBase } from '#ui/UIBase';
import { FriendRender } from './FriendRender';

/** What each list offers, and how it is counted. */
interface Shown {
    /**
     * A function, not an array: the lists in gd.friend are replaced on a reload, so they must be
     * fetched at each drawing.
     */
    list: () => FriendBean[];
    menu: readonly PersonAction[];
    /** The caption of the button that adds somebody. */
    add?: string;
    /**
     * An empty text means that the list shows no count.
     */
    count: string;
    /** What an empty one says. */
    none: string;
}

const FRIENDS: Shown = {
    list: () => gd.friend.friendList,
    menu: ['查看信息', '私聊', '删除好友', '邀请组队', '邀请入会', '拉黑'],
    add: '添加好友',
    count: '好友数：',
    none: '还没有好友\n输入昵称添加，结伴闯荡乱世',
};
const LISTS: Readonly<Record<number, Shown>> = {
    [PEOPLE.friends]: FRIENDS,
    [PEOPLE.recent]: {
        list: () => gd.friend.zuijinList,
        menu: ['查看信息', '私聊', '添加好友', '邀请组队', '邀请入会', '拉黑'],
        count: '',
        none: '最近没有联系过其他玩家',
    },
    [PEOPLE.enemies]: {
        list: () => gd.friend.choudiList,
        menu: ['查看信息', '添加好友', '拉黑', '删仇敌'],
        count: '',
        none: '没有仇敌\n击败过您的玩家会记在这里',
    },
    [PEOPLE.blacklist]: {
        list: () => gd.friend.hmdList,
        menu: ['查看信息', '删黑名单'],
        add: '加入黑名单',
        count: '黑名单：',
        none: '黑名单中没有玩家\n加入后不再收到对方的消息',
    },
};
const MOST = 100;

/** Friends, recent contacts, enemies, and those whom the player does not hear. */
export class FriendPop_hy extends skinned(UIBase, 'friend_hy') {
    friends: FriendBean[] = [];
    /**
     * The menu of the list on show; it is read at the moment of a tap, so it must change together
     * with the list.
     */
    friend_selectData: readonly PersonAction[] = [];
    private readonly lists = new RadioGroup();

    override myCreated(): void {
        super.myCreated();
        this.list_friend.itemRenderer = FriendRender;
        const { friends, recent, enemies, blacklist } = PEOPLE;
        const buttons = [this.btn_hy, this.btn_zj, this.btn_cd, this.btn_hmd];
        // The order of the buttons must match the order of these values, as they are paired by
        // position.
        for (const [at, value] of [friends, recent, enemies, blacklist].entries())
            Object.assign(buttons[at] ?? {}, { group: this.lists, value });
        // Chosen before the listener below is attached; the first drawing is left to refr.
        this.lists.selectedValue = friends;
        this.hold(
            this.lists.onChange(() => {
                // Another list starts at its top, not at the place where the last one was left.
                this.scr.scrollTo({ y: 0 });
                this.showFriendList();
            }),
        );
        const people = this.list_friend as List<FriendBean>;
        this.hold(
            people.onItemTap((person, { cell }) =>
                this.menu.open(cell, actionsOn(person, this.friend_selectData, this)),
            ),
        );
        this.addAutoEventListener(() => {
            // The search knows two purposes only, so any tab but the blacklist asks for friends.
            const kind = this.lists.selectedValue === blacklist ? blacklist : friends;
            uim.show(UIType.FriendPop_ss, new UIData(kind));
        }, this.btn_add);
        this.addAutoEventListener(() => uim.show(UIType.FriendApplyDialog), this.btn_applied);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.friend);
        this.showFriendList();
    }

    /**
     * Does not look at the notification: even one about another list may matter, since applicants
     * decide whether btn_applied is seen.
     */
    override update(): void {
        this.redraw(this.showFriendList);
    }

    override closed(): void {
        // The search window is opened from here and must not outlive this one.
        uim.hide(UIType.FriendPop_ss);
        super.closed();
    }

    private showFriendList(): void {
        const { list, menu, add, count, none } = LISTS[Number(this.lists.selectedValue)] ?? FRIENDS;
        // Sorts a copy, so the order in gd.friend stays as it is. Those online have offline zero
        // and therefore come first.
        this.friends = [...list()].sort((a, b) => a.offline.compare(b.offline));
        this.list_friend.items = this.friends;
        this.list_friend.selectedIndex = -1;
        this.friend_selectData = menu;
        this.btn_add.visible = add !== undefined;
        this.btn_add.label = Lang.get(add ?? '');
        // With 12 friends the text ends in 12/100; an empty count short-circuits and leaves the
        // text empty.
        this.txt_count.text = count && `${Lang.get(count)}${this.friends.length}/${MOST}`;
        this.txt_none.text = Lang.get(none);
        this.grp_none.visible = !this.friends.length;
        this.btn_applied.visible = gd.friend.applyList.length > 0;
    }
}
