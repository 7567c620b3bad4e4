import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { DouQiPanel } from './DouQiPanel';
import { GuanZhiPanel } from './GuanZhiPanel';

/** What changes the red dots of its tabs. */
const HINTS: readonly number[] = [Notif.redDotsChanged, Notif.expPoolRecord, Notif.bagChanged];

/** Everything by which a player rises: rank, rebirth, fighting spirit, mount and pet. */
export class GuanZhiPop extends PopCommon {
    protected override readonly tabs = [
        { title: '官职', page: GuanZhiPanel, hint: () => gd.angler.guanzhiHint || gd.cuitiData.checkDanyaoRed() },
        { title: '飞升', page: 'ZhuanShengUI', hint: () => gd.angler.zs_levelup },
        { title: '斗气', page: DouQiPanel, hint: () => gd.douqi.checkHint() },
        { title: '坐骑', page: 'ZuoQiUpView', hint: () => gd.fame.checkZqUp() },
        { title: '宠物', page: 'ChongWuPanel', hint: () => gd.angler.chongwuHint },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag);
    }

    /** A link may lead to any of its tabs. */
    protected override chooseTab(): number {
        const wanted = Number(this.opd.args[0]);
        return wanted && this.radioName[wanted] ? wanted : super.chooseTab();
    }

    override update(id: number): void {
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
        else if (id === Notif.levelRecordArrived) this.showRadio();
    }
}
