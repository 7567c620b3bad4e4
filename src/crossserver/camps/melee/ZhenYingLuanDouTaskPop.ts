/*
 * Shows the tasks of the melee in a popup, one per kind, and lets the player claim a reward once
 * its goal is met. Counters and claimed ids are read from gd.zhenYingLuanDou, turned into plain
 * Task rows and given to the list, whose renderer sets label, greying and hint from the state
 * alone. A claim only sends a message; the row changes when a notification makes the popup build
 * its rows anew.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ZhenyingluandouModel } from '#net/messages/groups/ZhenyingluandouModel';
import { filters } from '#platform/filters';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

const [MONSTERS, PLAYERS] = [2, 3];
/**
 * The numbers are also the indexes into LABELS, so both must keep the same order.
 */
const STATE = { running: 0, ready: 1, taken: 2 } as const;
const LABELS = ['未达成', '领 取', '已领取'];

interface Task {
    state: number;
    name: string;
    jindu: string;
    reward: string;
    jifen: number;
    cid: number;
}

/** A task of the melee. */
export class ZhenYingLuanDouTaskRender extends skinned(
    ItemRendererBase<Task>,
    'ZhenYingLuanDouTaskPopSkin.list_render',
) {
    protected override toInitUIInfo(): void {
        this.btn.onTap(() => {
            if (this.data?.state === STATE.ready) ZhenyingluandouModel.ins().send3(this.data.cid);
            else if (this.data?.state === STATE.running) ncm.err(Lang.get('尚未达成领取条件'));
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_name.text = data.name;
        this.txt_count.text = data.jindu;
        this.txt_jifen.text = `${Lang.get('积分')}+${data.jifen}`;
        this.btn.label = Lang.get(LABELS[data.state] ?? '');
        this.btn.filters = data.state !== STATE.ready ? [filters.gray] : null;
        this.updateHint(this.btn, data.state === STATE.ready);
        this.list.items = BoxUtil.getItemOrBox(data.reward);
    }
}

/**
 * A counter of 7 against a rate of 10 gives "7/10" and running; at 10 the task is ready, or taken
 * if its id is in rewardList. While warInfo is absent, or for another type than these two, the
 * counter is 0.
 */
function taskOf({ id, type, rate, desc, award, jifen }: Row<'zhenYingLuanDouTask'>): Task {
    const { warInfo, rewardList } = gd.zhenYingLuanDou;
    const done = { [MONSTERS]: warInfo?.taskKillMonster, [PLAYERS]: warInfo?.taskKillPlayer }[type] ?? 0;
    const state = done < rate ? STATE.running : rewardList.includes(id) ? STATE.taken : STATE.ready;
    return { state, name: desc, jindu: `${done}/${rate}`, reward: award, jifen, cid: id };
}

/** The melee's tasks: of each kind the first one whose reward isn't taken. */
export class ZhenYingLuanDouTaskPop extends skinned(PopUpBase, 'ZhenYingLuanDouTaskPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = ZhenYingLuanDouTaskRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhenYingLuanDou);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.meleeRewardsChanged || id === Notif.meleeCountersChanged) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const rows = Object.values(cm.zhenYingLuanDouTask);
        const kinds = [...new Set(rows.map(({ type }) => type))].sort((a, b) => a - b);
        // A kind yields a row even when everything is taken: the states taken, ready, running show
        // the second task, and a kind with only taken ones keeps its last.
        this.list_render.items = kinds.flatMap(kind => {
            const tasks = rows.filter(({ type }) => type === kind).map(taskOf);
            return tasks.find(({ state }) => state !== STATE.taken) ?? tasks.slice(-1);
        });
    }
}
