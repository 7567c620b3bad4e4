/*
 * Shows recruitment rewards one group at a time, moving on when a group has been claimed
 * completely. The page works out a state for each row from the activity's record, picks the group
 * and sorts it; the cell merely turns that state into one of three buttons. Claims are sent from
 * the cell, and huntMilestonesChanged makes the page choose and sort again.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { groupBy } from '#core/groupBy';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { followLink } from '../../goals/followLink';
import { isTaken } from './takenSteps';

const PICTURES = 69;
/**
 * Exactly one of these holds for a row, so one button is visible at a time.
 */
const [OPEN, READY, TAKEN] = [0, 1, 2];

interface Recruits {
    row: Row<'treasuryCountCfg'>;
    msg: Row<'activitys'>;
    /**
     * Computed when the list is built, so a changed record shows only after showRecruits has run
     * again.
     */
    state: number;
}

class mingJiangJingJiRender extends skinned(ItemRendererBase<Recruits>, 'TongTianFundItemSkin') {
    protected override toInitUIInfo(): void {
        this.btn_finish.onTap(() => this.data && ActivityModel.ins().send202(this.data.msg.id, this.data.row.times));
        this.btn_qw.onTap(() => this.data && followLink(this.data.msg.link));
        // Hidden once here, since toInitDataBase never touches this button.
        this.btn_wjh.visible = false;
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { row, state } = this.data;
        this.txt_name.text = Lang.get('名将招募{0}次', row.times);
        this.list_reward.items = BoxUtil.getItemOrBox(row.items);
        this.btn_qw.visible = state === OPEN;
        this.btn_finish.visible = state === READY;
        this.btn_hasGet.visible = state === TAKEN;
        this.updateHint(this.btn_finish, state === READY);
    }
}

/** Rewards for so many famous generals, group by group. */
export class ActivityMingJiangJingJi extends skinned(ActivityPage, 'ActivityZhenFaJingJiSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = mingJiangJingJiRender;
        this.addAutoEventListener(this.showHelp, this.btn_help);
    }

    override refr(): void {
        super.refr();
        const { id, group, picture } = this.actMsg;
        // With a picture set, the title image is shown and the head goes without its name;
        // otherwise it is the other way round.
        this.img_title.source = picture ? ResUrl.url(picture, PICTURES) : '';
        this.head_face.named = !picture;
        this.showTimeLeft(this.txt_time, { prefix: '', ended: '活动已结束' });
        ActivityModel.ins().send3(group);
        ActivityModel.ins().send204(id); // answered by `huntMilestonesChanged`
        this.showRecruits();
    }

    override update(id: number): void {
        if (id === Notif.huntMilestonesChanged) this.redraw(this.showRecruits);
    }

    private showRecruits(): void {
        const { actMsg: msg } = this;
        // No record yet means a count of 0, so rows with a positive number stay open.
        const record = gd.activity.mibaoDic[msg.id];
        const count = record?.times ?? 0;
        this.txt_now.text = Lang.get('名将招募次数{0}次', count);
        const stateOf = ({ times }: Row<'treasuryCountCfg'>): number => {
            // Checked before the record's entries: a row counts as taken only if its number was
            // reached as well.
            if (count < times) return OPEN;
            return record && isTaken(record, times) ? TAKEN : READY;
        };
        const own = Object.values(cm.treasuryCountCfg).filter(({ actType }) => actType === msg.id);
        // Integer keys of a plain object come out in ascending order, so the search below begins
        // with the lowest group number.
        const groups = Object.values(groupBy(own, row => row.number));
        // Takes the first group with something left to claim or reach. If group 1 is fully taken
        // and group 2 has one open row, group 2 is shown; when nothing is left, the last group
        // stays, and without rows the list is empty.
        const shown = groups.find(rows => rows.some(row => stateOf(row) !== TAKEN)) ?? groups.at(-1) ?? [];
        // Taken rows sink to the end and the rest follow their id: with row 1 taken, 2 ready and 3
        // open, the order is 2, 3, 1.
        this.list_item.items = shown
            .map((row): Recruits => ({ row, msg, state: stateOf(row) }))
            .sort((a, b) => Number(a.state === TAKEN) - Number(b.state === TAKEN) || a.row.id - b.row.id);
    }
}
