/*
 * Shows what one infusion stage gives now and next, with the price and a button to raise it.
 * `refr` unpacks the stage and position from the data and subscribes before it draws; an infusion
 * notification then redraws through `refView` with the stored pair, so a successful raise turns
 * the open popup into its finished form.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ShenbingzhuhunModel } from '#net/messages/groups/ShenbingzhuhunModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { PopUpBase } from '#ui/PopUpBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';

/** Where the current attributes stand beside the next ones, and alone. */
const [ASIDE, ALONE] = [23, 169];

/** One stage of the infusion of a divine weapon: `data` is [stage, position]. */
export class SbZhuHunPop extends skinned(PopUpBase, 'SbZhuHunSkin') {
    private stage = 1;
    private position = 301;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        // The position is read at the tap, so this one listener follows whatever `refr` stored
        // last. The stage is not sent.
        this.addAutoEventListener(() => ShenbingzhuhunModel.ins().send3(this.position), this.btn_up);
    }

    override refr(): void {
        super.refr();
        const [stage = 1, position = 301] = (this.opd.data ?? []) as number[];
        Object.assign(this, { stage, position });
        this.bindSubject(gd.sbzhuhunData, gd.bag);
        this.img_title.source = `sg_sb_word_title_${stage}`;
        this.refView();
    }

    override update(id: number): void {
        if (id === Notif.weaponInfusionChanged) this.redraw(this.refView);
    }

    refView(): void {
        const [current, next] = gd.sbzhuhunData.getPosLvCfg(this.position);
        // A stage is done once the weapon has gone past it: at level 3, stage 1 is done (3 > 1),
        // but stage 3 still offers the raise (3 > 3 fails).
        const isDone = (current?.level ?? 0) > this.stage;
        this.gp_cur.x = isDone ? ALONE : ASIDE;
        for (const part of [this.img_next, this.gp_next, this.grp_price, this.btn_up]) part.visible = !isDone;
        // A row without attributes reads 无, whereas a missing row leaves the text blank.
        const now = attributesIn(current?.attribute, NOW) || Html.str('无', getCol(NOW));
        this.att1.runs = Html.toEle(current ? now : '');
        const later = attributesIn(next?.attribute, NEXT) || Html.str('等级已满', getCol(TextStyle.heading));
        this.att2.runs = Html.toEle(isDone ? '' : later);
        const cost = isDone ? '' : current?.items;
        this.addUseConsumption1(cost ? new UseConsumptionOb(cost, ' ', null, false, true) : null, this.gp_cost);
    }
}
