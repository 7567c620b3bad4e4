import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { followLink } from '../../goals/followLink';
import { type Bounty, bountyBoard, isDaily } from './bountyBoard';

const [DONE, WORD] = [TextStyle.good, TextStyle.plain];
const [READY, TAKEN] = [1, 2];
const SEALS = 'longhunzhanling_json.bg_long_hun_';

/** A bounty: how far it is, and the way to its end. */
export class ActivityMergeXSRender extends skinned(ItemRendererBase<Bounty>, 'ActivityMergeXSRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.onClickHandler());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const row = data && cm.hefuxuanshang[data.cfgId];
        if (!data || !row) return;
        const { status, process, goal } = data;
        this.img_type.source = `${SEALS}${isDaily(data) ? 8 : 7}`;
        this.txt_type.runs = Html.toEle(row.txt);
        const isDone = process >= goal;
        const counted = Html.str(`${Math.min(process, goal)}/${goal}`, getCol(isDone ? DONE : TextStyle.bad));
        this.txt_now.runs = Html.toEle(Html.str(Lang.get('进度'), getCol(isDone ? DONE : WORD)) + counted);
        this.bar_now.maximum = goal;
        this.bar_now.value = process;
        this.list_reward.items = BoxUtil.getItemOrBox(row.reward);
        this.btn_get.visible = status !== TAKEN;
        this.img_ylq.visible = status === TAKEN;
        this.btn_get.label = Lang.get(status === READY ? '领 取' : '前 往');
        this.updateHint(this.btn_get, status === READY);
    }

    private onClickHandler(): void {
        const row = cm.hefuxuanshang[this.data?.cfgId ?? 0];
        if (!row) return;
        if (this.data?.status === READY) ActivityModel.ins().send120(row.id);
        else followLink(row.link);
    }
}

/** A board of bounties: whoever has finished one gets the next of its type. */
export class ActivityMergeXuanshang extends skinned(ActivityPage, 'ActivityMergeXuanshangSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityMergeXSRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.serv);
        this.txt_desc.runs = Html.toEle(this.actMsg.description);
        this.showTimeLeft(this.txt_time);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.mergeTasksChanged || id === Notif.serverDayChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_item.items = bountyBoard(gd.activity.MergeServerInfo[this.actMsg.id] ?? [], this.actMsg);
    }
}
