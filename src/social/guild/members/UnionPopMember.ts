/*
 * Shows the guild's members, filtered by post and by who is online and sorted by post or level,
 * and offers the actions the player's own post allows. The list is not kept here: `showMembers`
 * reads it from `gd.union` at each drawing, so a choice of filter or order only sets a field and
 * draws again. `showMembers` ends in `showOffice`, which draws what depends on the player's post.
 * News comes in through `update`, and requests go out through `UnionModel` without changing the
 * list here.
 */
import type { GuildMember } from '#core/contracts/messages';
import { UnionConst } from '#core/contracts/UnionContract';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { escapeText } from '#core/text/richText';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { UnionModel } from '#net/messages/groups/UnionModel';
import type { MenuEntries } from '#ui/people/PersonMenu';
import { actionsOn } from '#ui/people/personActions';
import { UIBase } from '#ui/UIBase';
import { ask } from '../../shared/ask';
import { UnionPopMemberRenderer } from './UnionPopMemberRenderer';

/** The guild that holds the royal city lets nobody go, and says so. */
const CASTLE_TEXT = 2620;
/** The setting of who may call the whole guild. */
const CALLERS = 2;
/**
 * Stands for no filter; `showMembers` tests for it before it compares posts.
 */
const EVERYBODY = -1;
/**
 * Goes out in the place of a post through `send19`, the request that also changes posts. It equals
 * EVERYBODY by number only; the two are never compared.
 */
const DISMISSED = -1;
const { UNION_HZ, UNION_FHZ, UNION_ZL } = UnionConst;

/** The members of the guild, and the way out. */
export class UnionPopMember extends skinned(UIBase, 'UnionPopMemberSkin') {
    /** The posts that are shown. */
    private post = EVERYBODY;
    /** Sorted by level, not by post. */
    private isByLevel = false;

    override myCreated(): void {
        super.myCreated();
        this.unionList.itemRenderer = UnionPopMemberRenderer;
        const members = this.unionList as List<GuildMember>;
        this.hold(members.onItemTap((member, { cell }) => this.openMenu(member, cell)));
        this.hold(this.check_btn.onChange(() => this.onCheckHandler()));
        this.addAutoEventListener(() => this.sqclick(), this.btn_sq);
        const { txt_level, img_level, txt_zhiwu, img_zhiwu, btn_exit, grp_callAllow } = this;
        const { txt_zhiwu0, txt_zhiwu1, txt_zhiwu2, txt_zhiwu3, txt_calldesc0, txt_calldesc1, txt_calldesc2 } = this;
        // Each control registered here needs its entry in the map of `onClick`, or a tap on it
        // does nothing.
        this.addAutoEventListener(
            this.onClick,
            ...[txt_level, img_level, txt_zhiwu, img_zhiwu, btn_exit, grp_callAllow],
            ...[txt_zhiwu0, txt_zhiwu1, txt_zhiwu2, txt_zhiwu3, txt_calldesc0, txt_calldesc1, txt_calldesc2],
        );
        // The place in the array is the level itself, and must agree with the `allow(0)` to
        // `allow(2)` entries in `onClick`.
        for (const [level, label] of [txt_calldesc0, txt_calldesc1, txt_calldesc2].entries())
            label.text = gd.union.getZJLDesc(level);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union, gd.angler);
        this.grp_posts.visible = this.grp_callers.visible = false;
        // The answer is not awaited: the list is drawn at once from what `gd.union` already holds.
        UnionModel.ins().send10();
        this.showMembers();
    }

    override update(id: number): void {
        // `showMembers` runs `showOffice` as well, so news about the guild needs no second redraw.
        if (id === Notif.guildInfoChanged) this.redraw(this.showMembers);
        else if (id === Notif.guildApplicationsArrived || id === Notif.redDotsChanged) this.redraw(this.showOffice);
    }

    private showMembers(): void {
        const { unionMemberList, onlineNum } = gd.union;
        // `filter` makes a new array, so the sort below leaves the shared list in `gd.union` in
        // its own order. Choosing UNION_ZL lets both protector posts through. An offline time of
        // zero means the member is online.
        const shown = unionMemberList.filter(
            ({ position, offlineTime }) =>
                (this.post === EVERYBODY ||
                    position === this.post ||
                    (this.post === UNION_ZL && isProtector(position))) &&
                (!this.check_btn.selected || offlineTime.isZero()),
        );
        const order = (member: GuildMember): number => (this.isByLevel ? member.memberLevel : member.position);
        // Highest first in both orders: a member with post 15 stands above one with post 0.
        this.unionList.items = shown.sort((a, b) => order(b) - order(a));
        // Counts the whole guild whatever the filter: with 3 rows left of 40 members it still ends
        // in "/40".
        this.txt_count.text = `${Lang.get('在线：')}${onlineNum}/${unionMemberList.length}`;
        this.showOffice();
    }

    /** What those who lead decide about. */
    private showOffice(): void {
        // A setting the server has not told of counts as level 0.
        this.txt_callAllow.text = gd.union.getZJLDesc(gd.union.unionSettingDic[CALLERS]?.value ?? 0);
        const decides = gd.union.getUnionPosition() >= UNION_FHZ;
        // Must come before `visible` is set: the button's old state tells whether the player could
        // already decide. The other way round, the condition would never hold; without it, each
        // redraw would send a request.
        if (decides && !this.btn_sq.visible) UnionModel.ins().send10(); // only those who decide have heard of applicants
        this.btn_sq.visible = decides;
        this.updateHint(this.btn_sq, gd.angler.union_apply === 1);
    }

    private onCheckHandler(): void {
        this.showMembers();
    }

    private sqclick(): void {
        uim.show(UIType.UnionApplyList);
    }

    private onClick({ control }: ControlEvent): void {
        // Returns the handler for one post, so the map below can hold ready-made actions.
        const choose = (post: number) => () => {
            this.post = post;
            this.grp_posts.visible = false;
            this.showMembers();
        };
        const sort = (): void => {
            this.isByLevel = true;
            this.showMembers();
        };
        // Tapping the post heading returns to the order by post and also opens or closes the
        // choice of posts.
        const posts = (): void => {
            this.isByLevel = false;
            this.grp_posts.visible = !this.grp_posts.visible;
            this.showMembers();
        };
        // Only sends the choice. The text beside it changes when `showOffice` next reads the
        // setting from `gd.union`.
        const allow = (level: number) => () => {
            this.grp_callers.visible = false;
            UnionModel.ins().send23(CALLERS, level, 0);
        };
        const actions = new Map<Control, () => void>([
            [this.txt_level, sort],
            [this.img_level, sort],
            [this.txt_zhiwu, posts],
            [this.img_zhiwu, posts],
            [this.txt_zhiwu0, choose(EVERYBODY)],
            [this.txt_zhiwu1, choose(UNION_HZ)],
            [this.txt_zhiwu2, choose(UNION_FHZ)],
            [this.txt_zhiwu3, choose(UNION_ZL)],
            [this.grp_callAllow, () => this.openCallers()],
            [this.txt_calldesc0, allow(0)],
            [this.txt_calldesc1, allow(1)],
            [this.txt_calldesc2, allow(2)],
            [this.btn_exit, () => this.leave()],
        ]);
        actions.get(control)?.();
    }

    private openCallers(): void {
        if (gd.union.getUnionPosition() < UNION_FHZ) ncm.err(Lang.get('只有会长和副会长可以操作'));
        else this.grp_callers.visible = !this.grp_callers.visible;
    }

    /** What the player may do about a member. */
    private openMenu(member: GuildMember, cell: Control): void {
        const { id: uid, memberName: name, position } = member;
        // The player's own row opens no menu.
        if (uid.equals(gd.player.uid)) return;
        const own = gd.union.getUnionPosition();
        const person = { uid, name };
        const entries: MenuEntries = [
            ...actionsOn(person, ['查看信息', '私聊', '添加好友', '邀请组队'], this),
            ...(own >= UNION_FHZ && own > position
                ? ([
                      ['调整职位', () => uim.show(UIType.UnionPositionDialog, new UIData(member))],
                      ['请出行会', () => dismiss(member)],
                  ] as const)
                : []),
        ];
        this.menu.open(cell, entries);
    }

    private leave(): void {
        ask(Lang.get('确定要退出行会吗？退出后需等待一段时间才能加入其他行会。'), () => this.disCallBack());
    }

    /** The player has agreed to go. */
    private disCallBack(): void {
        UnionModel.ins().send59();
        // The request has gone out in either case; this decides about the window alone. With the
        // castle held, a message appears and the window stays, otherwise it closes without waiting
        // for an answer.
        if (checkJieSan()) ncm.err(Lang.getId(CASTLE_TEXT));
        else uim.hide(UIType.UnionPop);
    }
}

/**
 * Two post codes share one title in the position dialog, so the filter treats them as one post.
 */
const isProtector = (position: number): boolean => position === UNION_ZL || position === UnionConst.UNION_HF;

/** Whether the player's guild holds the royal city. */
function checkJieSan(): boolean {
    // Guilds are compared by name. Without a known leader of the castle the answer is no.
    const { sbkLeaderBean, unionName } = gd.union;
    return sbkLeaderBean !== null && sbkLeaderBean.unionName === unionName;
}

function dismiss({ id, memberName }: GuildMember): void {
    // The name is escaped so that signs in it are shown as typed and not read as markup.
    ask(Lang.get('确定将{0}请出行会吗？', escapeText(memberName)), () => UnionModel.ins().send19(id, DISMISSED));
}
