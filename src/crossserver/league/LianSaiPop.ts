import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { LianSaiJingCai } from './bets/LianSaiJingCai';
import { DianFengBaoMingView } from './entry/DianFengBaoMingView';
import { LianSaiGuiZe } from './LianSaiGuiZe';
import { LianSaiHaiXuan } from './LianSaiHaiXuan';
import { LianSaiJuanKuan } from './LianSaiJuanKuan';
import { LianSaiTaoTai } from './LianSaiTaoTai';
import { YongShiZhanLing } from './pass/YongShiZhanLing';

export const LianSaiPopRadio = {
    guize: 0,
    beizhan: 1,
    taotai: 2,
    jingcai: 3,
    lingZhuang: 4,
    juanZheng: 5,
    haixuan: 6,
} as const;

/** The league of the guilds of all servers. */
export class LianSaiPop extends PopCommon {
    protected override readonly tabs = [
        { title: '规则', page: LianSaiGuiZe },
        { title: '备战', page: DianFengBaoMingView },
        { title: '淘汰', page: LianSaiTaoTai },
        { title: '竞猜', page: LianSaiJingCai },
        { title: '令状', page: YongShiZhanLing, hint: () => gd.peak.hint },
        { title: '捐赠', page: LianSaiJuanKuan },
        { title: '海选', page: LianSaiHaiXuan },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.serv);
    }

    /** Each day of the league is another one, with tabs of its own: the page begins anew. */
    override update(id: number): void {
        super.update(id);
        if (id === Notif.serverDayChanged) this.redraw(this.beginDay);
    }

    private beginDay(): void {
        if (!Logic.checkShowPageBtn(this.uiType, this.currSelectRadioIndex))
            this.currSelectRadioIndex = this.chooseTab();
        this.showRadio();
        this.onRadioSelected(this.currSelectRadioIndex);
    }
}
