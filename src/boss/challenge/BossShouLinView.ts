import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { leaveWindow } from '#ui/travelFrom';
import { BossTravelPage } from '../lists/BossTravelPage';
import type { GradeSettings } from '../lists/grades';
import { Category } from '../model/bossRows';

/** The setting with the condition of the link to the artifact that a boss asks for. */
const LINK_SHOWN = 43434;

/** Leader bosses. */
export class BossShouLinView extends skinned(BossTravelPage, 'BossShouLinViewSkin') {
    protected override readonly type1: number = Category.leader;
    protected override readonly grades: GradeSettings | null = { names: 37101, conditions: 37102 };
    /** Whether it leads to the artifact that a boss asks for. */
    protected readonly xiaLvPeiShiShow: boolean = true;

    override myCreated(): void {
        super.myCreated();
        this.txt_peishi.runs = Html.toEle(Html.str(Lang.get('激活神器'), undefined, true));
        this.addAutoEventListener(() => this.openArtifact(), this.txt_peishi);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.goalVipData, gd.serv);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.serverDayChanged || id === Notif.goalVipChanged) this.redraw(this.updateFaQiLinkShow);
        else super.update(id, data);
    }

    override updateInfo(): void {
        super.updateInfo();
        this.updateFaQiLinkShow();
    }

    updateFaQiLinkShow(): void {
        const asked = this.cfg?.link ?? 0;
        this.grp_xialvpeishi.visible =
            this.xiaLvPeiShiShow && asked > 0 && gd.goalVipData.lv < asked && this.isLinkOffered();
    }

    protected isLinkOffered(): boolean {
        return Logic.checkCondition(globalText(LINK_SHOWN));
    }

    /** Makes room for what is opened. */
    protected leave(): void {
        leaveWindow(this);
    }

    private openArtifact(): void {
        const asked = this.cfg?.link ?? 0;
        if (asked <= 0) return;
        this.leave();
        Logic.checkLinkOpen(`237#1#${asked - 1}`);
    }
}
