/*
 * Shows one heart with its level, attributes and cost, and sends the request to raise it. The
 * number of the heart comes with the data the window is opened with; the level is read from
 * gd.diwangHertData at each redraw.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { HEART, raise, showCost, showStep, titleOf } from './step';

const ICONS = ['sgp_icon_5', 'sgp_icon_4'];

/** Raises one of the two hearts of an emperor. */
export class DwHeart extends skinned(PopUpBase, 'DwHeartSkin') {
    private chosesubType = 1;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => raise(HEART, this.chosesubType), this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.diwangHertData);
        // Data that is missing, 0 or no number keeps the heart shown before, which is 1 at first.
        this.chosesubType = Number(this.opd.data) || this.chosesubType;
        this.showHeart();
    }

    override update(id: number): void {
        // A new level changes title, attributes and cost; a change of the bag touches the cost
        // alone.
        if (id === Notif.emperorHeartChanged) this.redraw(this.showHeart);
        else if (id === Notif.bagChanged) this.redraw(() => showCost(this, HEART, this.chosesubType));
    }

    private showHeart(): void {
        this.img_icon.source = ICONS[this.chosesubType - 1] ?? '';
        this.txt_name.text = titleOf(gd.diwangHertData.getCfg(HEART, this.chosesubType));
        showStep(this, HEART, this.chosesubType);
    }
}
