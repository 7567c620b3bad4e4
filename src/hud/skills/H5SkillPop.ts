/*
 * Puts the three skill pages under tabs and has their red hints asked for again when something
 * they depend on changes.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { H5SkillPanel } from './H5SkillPanel';

/** The skills of the touch screen: keys, awakenings and inscriptions. */
export class H5SkillPop extends PopCommon {
    /**
     * The order must match the numbers in SkillPopRadio, by which callers choose a tab.
     */
    protected override readonly tabs = [
        { title: '技能', page: H5SkillPanel },
        { title: '觉醒', page: 'H5SkillJueXinPanel', hint: () => gd.skill.checkSkillJueXinRedHint() },
        { title: '铭文', page: 'H5SkillMinWen', hint: () => gd.skill.checkMinWenHint() },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.skill, gd.bag);
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        // Upgrades are paid from the bag.
        if (id === Notif.skillAwakeningsChanged || id === Notif.bagChanged) this.redraw(this.updaRedHint);
    }
}
