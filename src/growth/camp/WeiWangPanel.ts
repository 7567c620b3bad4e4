import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Notif, TASK_NEWS } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { WeiwangModel } from '#net/messages/groups/WeiwangModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { recordOf, STATE, WeiWangTaskRender } from './WeiWangTaskRender';

const [TASKS, RULES] = [43213, 2787];
const SCALE = 1.44;
const NEWS: readonly number[] = [...TASK_NEWS, Notif.prestigeChanged, Notif.campChanged, Notif.bagChanged];

/** What a rank is called in the player's camp; '' without one. */
function titleOf(row: Row<'weiWangRank'> | undefined): string {
    return [undefined, row?.name, row?.name2][gd.zhenying.chooseZhenYing] ?? '';
}

/** The player's rank in its camp, what the next one takes, and the day's tasks that bring prestige. */
export class WeiWangPanel extends skinned(UIBase, 'WeiWangPanelSkin') {
    private figure: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        this.list_task.itemRenderer = WeiWangTaskRender;
        this.addAutoEventListener(() => WeiwangModel.ins().send3(), this.btn_js);
        this.addAutoEventListener(() => WeiwangModel.ins().send4(false), this.btn_lq);
        this.addHelp(this.btn_tips, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.weiwang, gd.zhenying, gd.task, gd.bag);
        this.figure?.init(gd.player, SCALE);
        this.asks(() => WeiwangModel.ins().send1());
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private updateInfo(): void {
        const info = gd.weiwang.weiWangInfo;
        const now = info ? cm.weiWangRank[info.level] : undefined;
        const next = info ? cm.weiWangRank[info.level + 1] : undefined;
        this.txt_name1.text = titleOf(now);
        this.txt_name2.text = titleOf(next);
        this.img_title.source =
            (gd.zhenying.chooseZhenYing && now?.hud.split('|')[gd.zhenying.chooseZhenYing - 1]) || '';
        this.cur_attr.runs = Html.toEle(attributesIn(now?.attribute, NOW));
        this.next_attr.runs = Html.toEle(attributesIn(next?.attribute, NEXT));
        this.txt_mj.visible = info !== null && !next?.attribute;
        this.grp_upgrade.visible = Boolean(next?.cost);
        this.addCost(this.gp_cost, next?.cost);
        this.updateHint(this.btn_js, gd.weiwang.getLevelUpHint());
        this.list_reward.items = BoxUtil.getItemOrBox(now?.reward ?? '');
        const canTake = info?.isRequired === false && Boolean(now?.reward);
        this.btn_lq.visible = canTake;
        this.img_ylq.visible = info?.isRequired === true && now !== undefined;
        this.updateHint(this.btn_lq, canTake);
        this.updaTaskList();
    }

    /** Those whose reward waits come first, those that are done last. */
    private updaTaskList(): void {
        const order = (id: number): number => {
            const state = recordOf(id)?.state ?? 0;
            return state >= STATE.taken ? -1 : state;
        };
        const tasks = readNumbers(globalText(TASKS)).filter(recordOf);
        this.list_task.items = tasks.sort((a, b) => order(b) - order(a));
        this.grp_none.visible = !tasks.length;
    }
}
