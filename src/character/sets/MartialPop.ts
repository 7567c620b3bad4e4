/*
 * Shows the martial set, whose number of positions depends on conditions, in a list that an arrow
 * turns between an upper and a lower part. `countPositions` sets `maxLength`, `positions` cuts the
 * list to it, and `updateEquip` draws the result. The count therefore has to come before the
 * drawing, both when the window is refreshed and when the level changes.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ArtifactPop } from './ArtifactPop';

const OPEN_POSITIONS = 43416;
/** More than these need scrolling. */
const IN_VIEW = 20;
const [LOWER_PART, SCROLL_TIME] = [85, 200];

/** The divine weapons; further positions open by their conditions. */
export abstract class MartialPop extends skinned(ArtifactPop, 'RoleShenBingPopSkin') {
    /** How many positions are open. */
    maxLength = 0;
    isShowBotton = false;
    isTween = false;
    protected readonly titles = 'sgp_word_title_wl_';
    protected readonly defaults = 43419;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.turnPage, this.btn_arrow);
    }

    override refr(): void {
        // Must run first: `super.refr` draws the slots, and `positions` depends on `maxLength`.
        this.countPositions();
        super.refr();
    }

    override update(id: number): void {
        super.update(id);
        // A new level may meet further conditions, so the positions are counted again before they
        // are drawn.
        if (id === Notif.levelChanged) this.redraw(this.rise);
    }

    override updateEquip(): void {
        super.updateEquip();
        // Returns to the upper part when the chosen piece is among the first 20; with a later one
        // chosen, a redraw leaves the scroll position alone.
        if (this.curSelectIndex < IN_VIEW) this.showPart(false);
    }

    protected override positions(): readonly number[] {
        return gd.player.wuLueEquipIndex_24.slice(0, this.maxLength);
    }

    /** "count#condition|…": the first condition that fails ends the count one before its own. */
    private countPositions(): void {
        for (const entry of globalText(OPEN_POSITIONS).split('|').filter(Boolean)) {
            const [count = '', ...condition] = entry.split('#');
            const isOpen = Logic.checkCondition(condition.join('#'));
            // With "20#A|21#B|22#C", where A holds and B fails, the count is first 20, then 21 - 1
            // = 20, and C is not looked at. If all hold, the last count stands.
            this.maxLength = Number(count) - (isOpen ? 0 : 1);
            if (!isOpen) break;
        }
        this.btn_arrow.visible = this.maxLength > IN_VIEW;
    }

    private rise(): void {
        this.countPositions();
        this.updateEquip();
    }

    private turnPage(): void {
        // Taps during the scrolling are dropped, so the part shown and the flag cannot drift
        // apart.
        if (this.isTween) return;
        this.isTween = true;
        this.showPart(!this.isShowBotton, SCROLL_TIME);
        this.later(SCROLL_TIME, () => {
            this.isTween = false;
        });
    }

    private showPart(isLower: boolean, ms = 0): void {
        this.isShowBotton = isLower;
        // The arrow is flipped in the lower part, where the next tap leads back up.
        this.btn_arrow.background.flipY = isLower;
        this.scroller.scrollTo({ y: isLower ? LOWER_PART : 0 }, ms);
    }
}
