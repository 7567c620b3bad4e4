/*
 * Writes the damage ranking of the abyss into one text, a line for each entry, and folds it away
 * on a tap. Opening binds the view to the instance's subject and draws at once; afterwards only
 * the notice of a changed ranking draws it again.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { mStage } from '#core/mStage';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const [OPEN, FOLDED] = ['btn_btn_2', 'btn_btn_1'];
/** Right of the attributes and of what the player tries for a while, below the tasks. */
const PLACE = { x: 312, y: 280 };

/** Who has dealt most in the abyss. */
export class ShenYuanRankCtrl extends skinned(UIBase, 'ShenYuanRankSkin') {
    override myCreated(): void {
        super.myCreated();
        // What is visible now is handed over as the wish to fold, so a tap on an open list closes
        // it.
        this.addAutoEventListener(() => this.fold(this.grp_rank.visible), this.img_rank);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.showRanks();
    }

    override update(id: number): void {
        if (id === Notif.abyssRankChanged) this.redraw(this.showRanks);
    }

    override onResize(): void {
        Object.assign(this, { x: PLACE.x + mStage.safeLeft, y: PLACE.y });
    }

    private fold(isFolded: boolean): void {
        this.grp_rank.visible = !isFolded;
        this.img_rank.source = isFolded ? FOLDED : OPEN;
    }

    private showRanks(): void {
        // The filter makes a new array, so the sort below leaves the stored ranks in their order.
        const ranks = (gd.arpgInst.shenYuanRank?.ranks ?? []).filter(entry => entry !== null);
        this.txt_rank.text = ranks
            .sort((a, b) => a.rank - b.rank)
            .map(({ name, hurt }) => `${name}：${Html.numToWan1(hurt.toNumber())}`)
            .join('\n');
    }
}
