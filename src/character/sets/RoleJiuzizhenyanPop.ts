/*
 * Shows the player's own mantra and offers help with the first truth that is not activated.
 * Opening asks the server for the truths and draws what is known meanwhile; the answer comes as
 * `mantraChanged` and redraws them. The slots follow their own notifications.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { JiuzizhenyanequipModel } from '#net/messages/groups/JiuzizhenyanequipModel';
import { MantraPop } from './MantraPop';
import { OwnPieces } from './SetOwner';

/** The player's mantra. */
export class RoleJiuzizhenyanPop extends MantraPop {
    protected readonly owner = new OwnPieces(this);
    /** A truth that is not activated; 0: all are. */
    private idle = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.findTruth, this.btn_activation);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chongWuEquip, gd.jiuzizhenyan);
        JiuzizhenyanequipModel.ins().send1();
        this.updateTruths();
    }

    override update(id: number): void {
        super.update(id);
        // The base class does not listen for this id, so the slots are redrawn from here.
        if (id === Notif.petEquipChanged) this.redraw(this.updateEquip);
        else if (id === Notif.mantraChanged) this.redraw(this.updateTruths);
    }

    updateTruths(): void {
        // Without a record all truths count as 0, so the first, 1640001, is offered. Once none is
        // idle, `idle` is 0 and the button hides.
        this.idle = this.showTruths(gd.jiuzizhenyan.jiuzizhenyanInfo)?.itemId ?? 0;
        this.btn_activation.visible = this.idle > 0;
    }

    /** Shows where it can be had. */
    private findTruth(): void {
        CommonUtils.quickGetItem(this.idle);
    }
}
