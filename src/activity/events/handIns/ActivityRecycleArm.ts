/*
 * Lists what can be handed in from gd.activity.RecycleArr, and opens a pop-up with the same
 * hand-ins piece by piece.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { ActivityRecycleArmRender } from './ActivityRecycleArmRender';
import { HandInPage } from './HandInPage';

/** Pieces and sets that are taken for a reward. */
export class ActivityRecycleArm extends HandInPage {
    protected override readonly cell = ActivityRecycleArmRender;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.showAll, this.txt_link);
    }

    override refr(): void {
        super.refr();
        this.txt_link.visible = true;
        this.bindSubject(gd.angler); // tells when hand-ins were counted
    }

    override update(id: number): void {
        // The bag matters as well as the red dots, because a cell offers its button only while the
        // pieces are in the bag.
        if (id === Notif.bagChanged || id === Notif.redDotsChanged) this.redraw(this.showRows);
    }

    protected override showRows(): void {
        this.list(gd.activity.RecycleArr);
    }

    private showAll(): void {
        // The pop-up gets this page's activity and finds its rows by the id, so both show the same
        // event.
        uim.show(UIType.ActivityRecycleShowAlert, new UIData(this.actMsg));
        this.hold(() => uim.hide(UIType.ActivityRecycleShowAlert));
    }
}
