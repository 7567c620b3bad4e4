import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';

/** A window with lists of bosses. Grades of one list mean nothing on another: each begins with its first. */
export class BossWindow extends PopCommon {
    override onRadioSelected(tab: number): void {
        gd.boss.bossSel = 1;
        super.onRadioSelected(tab);
    }

    override dispose(): void {
        super.dispose();
        gd.boss.bossSel = 1;
    }
}
