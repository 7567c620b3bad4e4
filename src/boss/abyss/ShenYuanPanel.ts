import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UIBase } from '#ui/UIBase';

const TEXT = { about: 2888, rules: 2883 };
/** Settings with a part for each door: its rewards, its price, its condition. */
const DOORS = { rewards: 43456, costs: 43457, conditions: 43468 };

/** The doors to the abyss. Whether one opens is the server's to say. */
export class ShenYuanPanel extends skinned(UIBase, 'ShenYuanSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, TEXT.rules);
        const costs = globalText(DOORS.costs).split('&');
        const rewards = globalText(DOORS.rewards).split('#');
        this.doors.forEach(({ list, cost, button }, at) => {
            list.items = (rewards[at] ?? '')
                .split('&')
                .filter(Boolean)
                .map(id => GridFactory.createItemGridVo(Number(id), null, 1));
            const price = new UseConsumptionOb(costs[at] ?? '', ' ', null, true, true);
            this.addUseConsumptionDic(price, cost, String(at));
            this.addAutoEventListener(() => DuplicateModel.ins().send77(at + 1), button);
        });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.player);
        this.txt_desc.runs = Html.toEle(Lang.getId(TEXT.about));
        this.showConditions();
        this.showHints();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.showHints);
        else if (id === Notif.levelChanged) this.redraw(this.showConditions);
    }

    private get doors() {
        return [
            { list: this.list_item1, cost: this.gp_cost1, condition: this.txt_condition1, button: this.btn_go1 },
            { list: this.list_item2, cost: this.gp_cost2, condition: this.txt_condition2, button: this.btn_go2 },
        ];
    }

    private showConditions(): void {
        const conditions = globalText(DOORS.conditions).split('#');
        this.doors.forEach(({ condition }, at) => {
            condition.runs = Html.toEle(Logic.getConditionListShow(conditions[at] ?? ''));
        });
    }

    private showHints(): void {
        this.updateHint(this.btn_go1, gd.shenYuanData.checkCost1());
        this.updateHint(this.btn_go2, gd.shenYuanData.checkCost2());
    }
}
