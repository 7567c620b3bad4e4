/*
 * Lists the levels of the gathering in a pop-up, where each reward that is ready can be claimed.
 * The pop-up takes the rows from gd.xiakeData and lists them again on heroLadderChanged; each cell
 * asks canReward for its state and sends the claim on a tap. Time and description are filled in
 * refr alone.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

const GATHERING = 108;
/**
 * Indexed by the state from canReward: 0 not reached, 1 to claim, 2 claimed. The order must follow
 * those numbers.
 */
const TEXTS = ['暂未达成', '领取', '已领取'] as const;
const READY = 1;
const CLOSED = TextStyle.bad;

/** What a level of the gathering brings. */
export class XiakeRewardRender extends skinned(ItemRendererBase<Row<'xiakeConfig'>>, 'XiakeRewardRenderSkin') {
    protected override toInitUIInfo(): void {
        // Reads the data at the moment of the tap, so the claim is for the row that the cell shows
        // then; a cell without data sends nothing.
        this.btn.onTap(() => this.data && ActivityModel.ins().send191(this.data.activityId, this.data.layer));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, layer, levelinfo, reward } = this.data;
        this.txt_lv.text = Lang.get('{0}级', layer);
        this.txt_name.text = levelinfo;
        this.list_reward.items = readCost(reward).map(one => GridFactory.createItemGridVo(one.id, null, one.count));
        const state = gd.xiakeData.canReward(id);
        this.btn.label = Lang.get(TEXTS[state] ?? '');
        // Button and red dot share one value, so a dot never sits on a button that can't be
        // pressed.
        this.btn.enabled = this.img_red.visible = state === READY;
    }
}

/** The levels of the gathering. `opd.data`: its activity. */
export class XiakeReward extends skinned(PopUpBase, 'XiakeRewardSkin') {
    override myCreated(): void {
        super.myCreated();
        this.lists.itemRenderer = XiakeRewardRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xiakeData);
        // Comes before the check of the activity, so the levels are listed even when the early
        // return below is taken.
        this.showLevels();
        // Missing `opd.data` makes Number give NaN, which is falsy, so GATHERING is used; 0 falls
        // back the same way.
        const activity = cm.activitys[Number(this.opd.data) || GATHERING];
        if (!activity) {
            this.txt_time.style = CLOSED;
            this.txt_time.text = Lang.get('不在活动时间内！');
            this.txt_info.text = Lang.get('活动未开启');
            return;
        }
        // When no time comes back, both the time and the description are left empty.
        const time = ActivityTimeUtil.checkActivityLastTime(activity);
        this.txt_time.text = time?.timelimit ?? '';
        this.txt_info.runs = Html.toEle(time ? activity.description : '');
    }

    override update(id: number): void {
        if (id === Notif.heroLadderChanged) this.redraw(this.showLevels);
    }

    private showLevels(): void {
        this.lists.items = gd.xiakeData.getXiakeList();
    }
}
