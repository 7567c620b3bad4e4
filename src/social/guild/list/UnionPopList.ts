import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { PopUpBase } from '#ui/PopUpBase';
import { addGuildTools } from './guildTools';
import { UnionPopListRenderer } from './UnionPopListRenderer';

/** All guilds in short, and with which of them the player's own is at war or allied. */
export class UnionPopList extends skinned(PopUpBase, 'UnionPopListSkin') {
    /** 1: only guilds whose leader is online. */
    showType = 0;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.unionList.itemRenderer = UnionPopListRenderer;
        addGuildTools(this);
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
        this.unionList.items = gd.union.unionList;
    }
}
