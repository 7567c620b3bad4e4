import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { MagiccircleModel } from '#net/messages/groups/MagiccircleModel';
import { PopCommon } from '#ui/PopCommon';
import { ZhenFaPanel } from './ZhenFaPanel';

/** What changes the red dots of its tabs. */
const HINTS: readonly number[] = [Notif.formationChanged, Notif.bagChanged];

/** The soul ring around the player's feet, and the footprints behind him. */
export class ZhenFaPop extends PopCommon {
    protected override readonly tabs = [
        { title: '魂环', page: ZhenFaPanel, hint: () => gd.zhenfa.getZhenFaLevelUpHint() },
        { title: '足迹', page: 'ZuJiPanel', hint: () => gd.zhenfa.getZuJiLevelUpHint() },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.zhenfa);
        MagiccircleModel.ins().send1();
    }

    override update(id: number): void {
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
        else super.update(id);
    }
}
