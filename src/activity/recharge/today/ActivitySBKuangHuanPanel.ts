/*
 * Lets the player pick one thing from a list for each sum recharged today. `updateInfo` redraws
 * everything from `gd` and the tables, whether news arrives or the player taps a thing. The choice
 * itself lives in `selectId` on the page and reaches the server when the button is tapped.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ShouJueEquipRender } from '#ui/slots/ShouJueEquipRender';
import { ActivityPage } from '../../ActivityPage';
import { todayText } from './TodaySumPage';

const NEWS: readonly number[] = [Notif.dailyRechargeChanged, Notif.castleRevelryClaims];

/** For each sum that is recharged today, one thing of the player's choice. */
export class ActivitySBKuangHuanPanel extends skinned(ActivityPage, 'ActivityShenBingPanelSkin') {
    /**
     * The `id` of the chosen row, or 0 while nothing is chosen.
     */
    private selectId = 0;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ShouJueEquipRender;
        this.addAutoEventListener(this.onClick, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.showTimeLeft(this.txt_time, { prefix: '剩余时间：' });
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const { id, param } = this.actMsg;
        // `param` lists the sums, and each claim uses up one: three sums and one claim leave 2.
        const left = readNumbers(String(param)).length - gd.activity.sbkuanghuan;
        const isDue = gd.activity.checkSBKuangHuanHint(id);
        this.txt_cz.runs = todayText(gd.recharge.dayTotalRecharge);
        this.txt_sy.runs = Html.toEle(Lang.get('今日剩余领取次数：') + Html.str(String(left), getCol(TextStyle.good)));
        this.btn_get.enabled = this.img_hint.visible = isDue;
        this.btn_get.label = Lang.get(isDue ? '立即领取' : '暂未达成');
        const choices = cm.sbKuangHuan[id] ?? [];
        // Drops a choice that the current activity doesn't offer, so that its `id` can't be sent
        // for the wrong one.
        if (!choices.some(choice => choice.id === this.selectId)) this.selectId = 0;
        this.list.items = choices.flatMap(choice => {
            const [thing] = readCost(choice.itemId);
            // A row whose `itemId` yields no item gets no slot.
            if (!thing) return [];
            const slot = GridFactory.createItemGridVo(thing.id, null, thing.count);
            slot.selected = choice.id === this.selectId;
            slot.clickCallback = () => this.onItemClick(choice.id);
            return [slot];
        });
    }

    private onItemClick(id: number): void {
        // A second tap on the same thing takes the choice back: 3 and then 3 again ends at 0.
        this.selectId = id === this.selectId ? 0 : id;
        this.updateInfo();
    }

    private onClick(): void {
        if (!this.selectId) return ncm.err(Lang.get('请先选择神兵'));
        ActivityModel.ins().send206(this.actMsg.id, this.selectId);
        // Cleared right after sending, so another claim needs a new choice.
        this.selectId = 0;
        this.updateInfo(); // also when the server refuses
    }
}
