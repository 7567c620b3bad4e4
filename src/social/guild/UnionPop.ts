/*
 * Shows the guild window with four tabs for members and with the list of guilds alone for others.
 * The set of tabs is fixed when the window is built, so update reopens the window once membership
 * no longer agrees with it.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { PopCommon } from '#ui/PopCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { hasActivityHint, hasTaskHint } from './activities/hints';
import { UnionAct } from './activities/UnionAct';
import { UnionPopInfo } from './info/UnionPopInfo';
import { UnionListInfo } from './list/UnionListInfo';
import { UnionPopMember } from './members/UnionPopMember';

/**
 * One object serves both sets.
 */
const LIST = { title: '行会列表', page: UnionListInfo };
const GUESTS: Tabs = [LIST];
/**
 * Links name a tab by its position, so the order counts: 2 leads to the activities.
 */
const MEMBERS: Tabs = [
    { title: '行会信息', page: UnionPopInfo, hint: hasTaskHint },
    { title: '行会成员', page: UnionPopMember, hint: () => gd.angler.union_apply === 1 },
    { title: '行会活动', page: UnionAct, hint: hasActivityHint },
    LIST,
];

/** The player's guild; whoever has none finds one here. */
export class UnionPop extends PopCommon {
    protected override readonly tabs = gd.union.haveUnion ? MEMBERS : GUESTS;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        if (this.tabs === GUESTS) UnionModel.ins().send10();
    }

    /** Links and reminders lead to the pages of members. */
    protected override chooseTab(): number {
        // A link to tab 2 would miss here, as guests have one tab only.
        return this.tabs === GUESTS ? 0 : super.chooseTab();
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        const isMember = this.tabs === MEMBERS;
        if (id !== Notif.guildInfoChanged || isMember === gd.union.haveUnion) return;
        uim.hide(this.uiType);
        // The same opd goes along, so the arguments of a link survive the reopening.
        uim.show(this.uiType, this.opd);
    }
}
