/*
 * Offers the two careers that the player does not have and asks for a change when one is tapped.
 * Opening the window draws what is known and requests the record of changes; notifications from
 * gd.player then draw it again. The record in gd.player.gmChangeCareerInfo feeds both the count on
 * show and the checks before a request.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { PopUpBase } from '#ui/PopUpBase';

const CAREERS = [1, 2, 3];
const [ABOVE, BELOW] = [2577, 2578];
const FIGURES = ['', 'warrior', 'mage', 'taoist'];
const WOMAN = 2;

/** Lets the player begin anew with another career. */
export class GMChangeCareer extends skinned(PopUpBase, 'GMChangeCareerSkin') {
    /**
     * Does nothing at first, so that showCount can call it before any countdown exists.
     */
    private stopTimer = (): void => {};

    private get targets(): number[] {
        // Keeps the order of CAREERS, which fixes the sides: career 2 gives [1, 3], so 1 is on the
        // left and 3 on the right.
        return CAREERS.filter(career => career !== gd.player.career);
    }

    override myCreated(): void {
        super.myCreated();
        this.txt_top.text = Lang.getId(ABOVE);
        this.txt_bottom.text = Lang.getId(BELOW);
        // The target is looked up at the tap and not here, so the buttons stay right after the
        // career has changed.
        for (const [at, button] of [this.btn_left, this.btn_right].entries())
            this.addAutoEventListener(() => change(this.targets[at] ?? 0), button);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.showCareers();
        RoleModel.ins().send53();
    }

    override update(id: number): void {
        if (id === Notif.careerChangeRecord || id === Notif.baseInfoChanged) this.redraw(this.showCareers);
    }

    private showCareers(): void {
        this.txt_career.text = Logic.getCareerName(gd.player.career);
        this.img_career.source = figureOf(gd.player.career);
        const [left = 0, right = 0] = this.targets;
        this.btn_left.label = Lang.get('转职{0}', Logic.getCareerName(left));
        this.btn_right.label = Lang.get('转职{0}', Logic.getCareerName(right));
        this.img_left.source = figureOf(left);
        this.img_right.source = figureOf(right);
        this.showCount();
    }

    /** How often it can still be done; while the player must wait, with the time that is left. */
    private showCount(): void {
        // The old countdown has to end before another starts, or both would write to the same
        // text.
        this.stopTimer();
        const record = gd.player.gmChangeCareerInfo;
        if (!record) return;
        const count = Lang.get('{0}次', record.leftConvertCount);
        const show = (seconds: number): void => {
            // Once no seconds are left the bracket goes and the bare count remains.
            const wait = seconds > 0 ? Html.str(` (${DateUtil.getTimeLeft(seconds)})`, Html.New106) : '';
            this.txt_count.runs = Html.toEle(count + wait);
        };
        this.stopTimer = this.countDown(record.cdEndTime, show);
    }
}

/**
 * Careers count from 1, hence the blank first entry in FIGURES. Career 3 for a woman gives
 * "fig_taoist_woman".
 */
const figureOf = (career: number): string => `fig_${FIGURES[career]}${gd.player.sex === WOMAN ? '_woman' : ''}`;

function change(career: number): void {
    const record = gd.player.gmChangeCareerInfo;
    if (!record) return;
    // The count is tested before the wait, so a player with no changes left reads that even during
    // a cooldown. The end time is in seconds and the server clock in milliseconds, hence the
    // factor 1000.
    if (record.leftConvertCount <= 0) ncm.err(Lang.get('剩余转职次数不足！'));
    else if (DateUtil.serverNow() < record.cdEndTime * 1000) ncm.err(Lang.get('还在冷却中！'));
    else RoleModel.ins().send52(career);
}
