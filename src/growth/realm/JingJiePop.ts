/*
 * Gathers the realm panel and three treasure pages in one window, with red dots that are redrawn
 * on the news listed in HINTS; other news goes to the base class. The panels do their own drawing.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { JingjiePanel } from './JingjiePanel';

const HINTS: readonly number[] = [Notif.realmChanged, Notif.bagChanged, Notif.bossOwnershipChanged];
const LAST = 3;

/** The player's realm, and magic treasures. */
export class JingJiePop extends PopCommon {
    protected override readonly tabs = [
        { title: '羽化', page: JingjiePanel, hint: () => gd.player.jingJieRed() },
        { title: '神咒', page: 'LingBaoView' },
        { title: '进阶', page: 'LingBaoPanel', hint: () => gd.xunbao.checkAllLingbaoRed() },
        { title: '试炼', page: 'LingBaoBOSSMapPanel', hint: () => gd.boss.checkFeishengshilianHint() },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag, gd.boss);
        const tab = Number(this.opd.args[4] ?? 0);
        // Tabs count from 0, so 1 to 3 can be asked for; 0, a missing argument or something that
        // is no number leaves the tab as it was.
        if (tab > 0 && tab <= LAST) this.onRadioSelected(tab);
    }

    override update(id: number): void {
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
        else super.update(id);
    }
}
