/*
 * Lists the guilds that offer an alliance, and a text when there are none. The rows come from
 * gd.union and are drawn by UnionAllianceRender, which also sends the answers.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { UnionAllianceRender } from './UnionAllianceRender';

/** Guilds that want to be allies of the player's. */
export class UnionAllianceDialog extends skinned(PopUpBase, 'UnionAllianceDialogSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_union.itemRenderer = UnionAllianceRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        this.showOffers();
    }

    override update(id: number): void {
        // Other news of gd.union does not touch the offers and causes no redrawing.
        if (id === Notif.allianceRequestsChanged) this.redraw(this.showOffers);
    }

    private showOffers(): void {
        // Entries may be null, and the renderer's type allows none.
        this.list_union.items = gd.union.unionAffairApply.filter(offer => offer !== null);
        this.txt_none.visible = !gd.union.unionAffairApply.length;
    }
}
