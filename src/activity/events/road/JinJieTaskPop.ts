import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { followLink } from '../../goals/followLink';

const [OPEN, DONE] = [TextStyle.bad, TextStyle.good];
const CENTS = 100;

interface RoadTask {
    cfg: Row<'crossMission'>;
    /** Lists the ways to do it. */
    callback: (ways: readonly string[]) => void;
}

/** Takes a way to do a task, out of the windows if it leads to a place. */
function follow(way: string | null | undefined): void {
    if (way) followLink(way);
}

/** A task that brings points for the road. */
export class JinJieTaskCell extends skinned(ItemRendererBase<RoadTask>, 'JinJieTaskCellSkin') {
    protected override toInitUIInfo(): void {
        this.btn_go.onTap(() => {
            const ways = this.ways;
            if (ways.length > 1) this.data?.callback(ways);
            else follow(ways[0]);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, showAim, point, icon } = this.data.cfg;
        const isDone = gd.activity.getCrossTaskState(id) === 1;
        const told = gd.activity.crossInfo.dailyTaskInfoList.find(one => one?.id === id);
        const isMoney = showAim.includes('充值') && !showAim.includes('每日');
        const [now, all] = [told?.progress ?? 0, told?.target ?? 0].map(value =>
            isMoney ? Math.floor(value / CENTS) : value,
        );
        const counted = told ? Html.str(`  (${now}/${all})`, getCol(isDone ? DONE : OPEN)) : '';
        this.txt_title.runs = Html.toEle(showAim + counted);
        this.txt_point.text = `+${point}`;
        this.img_task.source = icon;
        this.img_ylq.visible = isDone;
        this.btn_go.visible = !isDone && this.ways.length > 0;
    }

    private get ways(): readonly string[] {
        return (this.data?.cfg.link ?? '').split('&').filter(Boolean);
    }
}

/** One of several ways to do a task. */
export class JinJieTaskCell2 extends skinned(ItemRendererBase<string>, 'JinJieTaskCell2Skin') {
    protected override toInitUIInfo(): void {
        this.bg.onTap(() => follow(this.data));
    }

    protected override toInitDataBase(): void {
        this.txt_des.text = cm.deliver[readNumbers(this.data ?? '')[1] ?? 0]?.showName ?? '';
    }
}

/** The tasks of the day that bring points for the road. */
export class JinJieTaskPop extends skinned(PopUpBase, 'JinJieTaskPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = JinJieTaskCell;
        this.list_way.itemRenderer = JinJieTaskCell2;
        this.addAutoEventListener(() => {
            this.group_way.visible = false;
        }, this.btn_closeWay);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.group_way.visible = false;
        this.showTasks();
        this.asks(() => ActivityModel.ins().send184());
    }

    override update(id: number): void {
        if (id === Notif.advancementRoadChanged) this.redraw(this.showTasks);
    }

    private showTasks(): void {
        const callback = (ways: readonly string[]): void => {
            this.list_way.items = ways;
            this.group_way.visible = true;
        };
        const rows = Object.values(cm.crossMission).filter(row => Logic.checkCondition(row.openConditions));
        this.list_task.items = rows.map((cfg): RoadTask => ({ cfg, callback }));
    }
}
