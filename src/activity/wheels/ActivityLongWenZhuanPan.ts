import { cm } from '#core/cm';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { readCost, readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { clock } from '#platform/clock';
import { followLink } from '../goals/followLink';
import { DialPage } from './DialPage';

const PAUSE = 300;

/** Things turn the wheel with the dragon; once all prizes were won, they come back a few times. */
export class ActivityLongWenZhuanPan extends skinned(DialPage, 'ActivityLongWenZhuanPanSkin') {
    private lastTap = Number.NEGATIVE_INFINITY;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => followLink(this.actMsg.link), this.btn_link);
        this.addAutoEventListener(() => {
            const { remarks } = this.actMsg;
            if (remarks) uim.showOrHide(UIType.HelpDescPop, new UIData(remarks));
            else this.showHelp();
        }, this.btn_help);
    }

    override refr(): void {
        super.refr();
        this.btn_help.visible = Boolean(this.actMsg.remarks || this.actMsg.description);
    }

    protected override get buttons(): readonly Control[] {
        return [this.btn_go];
    }

    protected override draw(): void {
        if (clock.now - this.lastTap < PAUSE) return;
        this.lastTap = clock.now;
        super.draw();
    }

    /** After a pass, the server may lay out something else than the tables. */
    protected override prizeOf(item: string, key: number): GridData | undefined {
        const [, itemId, count] =
            this.wheel?.preReward.map(entry => readNumbers(entry)).find(([cell]) => cell === key) ?? [];
        return super.prizeOf(itemId ? `${itemId}#${count}` : item, key);
    }

    protected override updataLabel(): void {
        if (!this.wheel) return;
        const { totalRound, roundTimes } = this.wheel;
        const times = Lang.get('剩余重置次数：') + totalRound;
        this.txt_left_times.runs = Html.toEle(Html.str(times, totalRound > 0 ? Html.New101 : Html.New106));
        const cells = cm.fuliwheel[this.actMsg.id] ?? {};
        const cost = cells[roundTimes]?.cost;
        if (cost) this.addCost(this.gp_cost, cost);
        const [thing] = readCost(cost || (cells[0]?.cost ?? ''));
        this.btn_link.label = Lang.get('获取') + (cm.item[thing?.id ?? 0]?.[ITEM.name] ?? '');
        this.updateHint(this.btn_go, Boolean(cost) && Logic.checkCostItems(cost));
    }
}
