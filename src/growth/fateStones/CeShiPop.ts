/*
 * A window with two tabs, for hunting and for strengthening, which share one title and have no
 * hints. It opens on the second when args[1] is 1.
 */
import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { MingGePanel } from './MingGePanel';
import { MingGeQiangHuaPanel } from './MingGeQiangHuaPanel';

const STRENGTHENING = 1;

/** Tries the pages of fate stones by themselves. */
export class CeShiPop extends PopCommon {
    protected override readonly tabs = [
        { title: '测试', page: MingGePanel },
        { title: '测试', page: MingGeQiangHuaPanel },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        if (Number(this.opd.args[1]) === STRENGTHENING) this.onRadioSelected(STRENGTHENING);
    }
}
