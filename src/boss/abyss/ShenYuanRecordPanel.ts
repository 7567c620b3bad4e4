import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif, type NotifArgs } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { UIBase } from '#ui/UIBase';

/** Past runs in the abyss; they are asked for at each showing. */
export class ShenYuanRecordPanel extends skinned(UIBase, 'ShenYuanRecordSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.showRuns([]);
        DuplicateModel.ins().send81();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.abyssRunsArrived) this.showRuns(data);
    }

    private showRuns(runs: In<71082>): void {
        this.list_items.items = runs.filter(run => run !== null);
        this.grp_none.visible = this.list_items.items.length === 0;
    }
}
