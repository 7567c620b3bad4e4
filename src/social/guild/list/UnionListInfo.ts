/*
 * Lists the guilds and sorts them by size on request. refr asks for the list; the answer arrives
 * in update as a notification that carries the filter in use, and showList then reads the guilds
 * from gd.union.
 */
import type { GuildSummary } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { UIBase } from '#ui/UIBase';
import { addGuildTools } from './guildTools';
import { UnionListInfoRenderer } from './UnionListInfoRenderer';

/** All guilds of the server. */
export class UnionListInfo extends skinned(UIBase, 'UnionListInfoSkin') {
    /** Sorted by the number of members, the smallest first. */
    numRaise = false;
    /**
     * False until the first tap on btn_num, and the guilds keep the order they arrived in.
     * Afterwards newly arrived lists are sorted too.
     */
    private isSorted = false;
    /** 1: only guilds whose leader is online. */
    showType = 0;

    override myCreated(): void {
        super.myCreated();
        this.unionList.itemRenderer = UnionListInfoRenderer;
        addGuildTools(this);
        this.addAutoEventListener(this.sort, this.btn_num);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        UnionModel.ins().send8(0);
    }

    override update(id: number, data?: unknown): void {
        if (id !== Notif.guildListArrived) return;
        this.showType = Number(data);
        this.redraw(this.showList);
    }

    private showList(): void {
        this.cbox_president.selected = this.showType === 1;
        this.unionList.items = this.isSorted ? this.sorted(gd.union.unionList) : gd.union.unionList;
        this.txt_none.visible = !gd.union.unionList.length;
    }

    private sort(): void {
        this.isSorted = true;
        // Turned before sorting, so the first tap gives 10, 20, 30 and the second 30, 20, 10.
        this.numRaise = !this.numRaise;
        this.img_num.flipY = this.numRaise;
        this.unionList.items = this.sorted(this.unionList.items.source as readonly GuildSummary[]);
    }

    private sorted(guilds: readonly GuildSummary[]): GuildSummary[] {
        const sign = this.numRaise ? 1 : -1;
        // Sorts a copy, because sort works in place and the list may be the one gd.union holds.
        return [...guilds].sort((a, b) => sign * (a.unionNum - b.unionNum));
    }
}
