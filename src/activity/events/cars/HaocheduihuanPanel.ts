/*
 * Lists the carriages that can be exchanged and sums up today's exchanges. Opening the page asks
 * the server for the counts and draws at once with what is known; the answer, like a change in the
 * bag, draws it again. The cells and this page use the same test for whether an exchange is left.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIBase } from '#ui/UIBase';
import { HaocheduihuanRender, hasExchanges } from './HaocheduihuanRender';

const RULES = 2867;

/** Splendid carriages, which are taken for a reward so many times a day. */
export class HaocheduihuanPanel extends skinned(UIBase, 'HaocheduihuanPanelSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = HaocheduihuanRender;
        this.addAutoEventListener(Logic.openPay, this.btn_go);
        this.addAutoEventListener(() => ActivityModel.ins().send276(), this.btn_huishou);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.bag);
        this.asks(() => ActivityModel.ins().send272()); // answered by `carExchangeChanged`
        this.showCarriages();
    }

    override update(id: number): void {
        if (id === Notif.carExchangeChanged || id === Notif.bagChanged) this.redraw(this.showCarriages);
    }

    private showCarriages(): void {
        const rows = Object.values(cm.haocheduihuan).filter(({ condition }) => Logic.checkCondition(condition));
        this.list_render.items = rows;
        // The label names the first item in the last listed row's reward. With no rows the name
        // stays empty.
        const [gain] = readCost(rows.at(-1)?.reward ?? '');
        const name = cm.item[gain?.id ?? 0]?.[ITEM.name] ?? '';
        const {
            maxDuiHuanCount: most = 0,
            curDuiHuanCount: done = 0,
            getedCount,
        } = gd.activity.carTagExchangeInfo ?? {};
        // A limit of 0 means no limit, but the limit also defaults to 0 before the server has
        // answered. Only the presence of `getedCount` tells the two apart.
        const isEndless = getedCount !== undefined && most === 0;
        // With 5 allowed and 1 done this reads 4/5. `Math.max` keeps it from falling below 0.
        const left = isEndless ? Lang.get('无限制') : `${Math.max(most - done, 0)}/${most}`;
        this.txt_num.text = Lang.get('今日剩余回收次数：') + left;
        this.txt_count.text = `${Lang.get('今日获得')}${name} ${getedCount ? Html.numToWan7(getedCount.toNumber()) : 0}`;
        // One of the two buttons is shown at any time; until the answer comes, it is the one that
        // opens the payment page.
        this.btn_huishou.visible = getedCount !== undefined && hasExchanges();
        this.btn_go.visible = !this.btn_huishou.visible;
    }
}
