/*
 * Shows the prizes of the weekend's hunt in a small grid and offers up to three ways on: the
 * inherited go, a window and another entrance. The numbers in the activity's link decide where the
 * buttons lead and whether the last two are visible. On refr the page draws what is known and, for
 * some hunts, asks for their counts; news from gd.xunbao then redraws the list.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { deliverToFindNpc } from '#core/gating/deliver';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { grid } from '#kit/lists/layouts';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { hasWindow } from '#ui/hasWindow';
import { leaveActivities } from '../../framework/leaveActivities';
import { WeekendHuntPage } from './WeekendHuntPage';
import { WeekenMasterItem } from './WeekenMasterItem';

const RULES = 2657;
const [SHOWCASE, LINKED] = [15, 9999];
/** A hunt whose counts are told like those on a map. */
const [SPECIAL, ON_MAP] = [21011, 12];
/**
 * The most rows that a grid should need, and the most columns it may have.
 */
const [ROWS, COLUMNS] = [2, 5];

/** Rewards of the weekend's hunt, and the ways to it. */
export class ActivityWeekenMaster extends skinned(WeekendHuntPage, 'ActivityWeekenMasterSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = WeekenMasterItem;
        this.addAutoEventListener(this.go, this.btn_go);
        this.addAutoEventListener(this.openWindow, this.btn_go0);
        this.addAutoEventListener(this.goElsewhere, this.btn_go1);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao);
        const { showType } = this.actMsg;
        // The skin has a state for the showType, chosen by its number as text.
        this.currentState = `${showType}`;
        this.showTimeLeft(this.txt_time, { prefix: '剩余时间：' });
        // The first number is the hunt or window, the fourth the entrance behind btn_go1; missing
        // ones become 0 and hide their button.
        const [hunt = 0, , , other = 0] = this.link;
        this.btn_go0.visible = hasWindow(hunt);
        this.btn_go1.visible = other > 0;
        // refr can run again on the same page, and the check keeps a second light from being laid
        // over the first.
        if (showType === SHOWCASE && !this.effGro.children.length) {
            const light = new MovieClip('resource/assets/eff/xunbaobg_eff');
            this.effGro.addChild(Object.assign(light, { scaleX: 1.5, scaleY: 1.5, touchEnabled: false })).play();
        }
        // With this showType, counts are requested just for the special hunt or one whose own row
        // is of the ON_MAP type.
        if (showType === LINKED && (hunt === SPECIAL || cm.activitys[hunt]?.showType === ON_MAP))
            HuntModel.ins().send35(hunt);
        this.showRewards();
    }

    override update(id: number): void {
        // A redraw also tests the conditions of the prizes again, so the list can change with the
        // progress.
        if (id === Notif.mapHuntProgress || id === Notif.mapHuntCountsChanged) this.redraw(this.showRewards);
    }

    private showRewards(): void {
        const { param, showType } = this.actMsg;
        // Item ids in param take precedence; without them the prizes come from the reward table.
        const shown = readNumbers(String(param || ''));
        const items: GridData[] = shown.length
            ? shown.map(id => Object.assign(GridFactory.createItemGridVo(id, null, 1), { iconBg: 'common_grid_gray' }))
            : this.rewards(showType === SHOWCASE ? 'common_grid_5' : 'common_grid_gray');
        // Enough columns for two rows, between 1 and 5: 7 items get 4 columns, 12 items get 5 and
        // run into a third row, and an empty list still gets 1.
        const columns = Math.min(COLUMNS, Math.max(1, Math.ceil(items.length / ROWS)));
        this.list_item.layout = grid({ columns, gapX: 30, gapY: 20 });
        this.list_item.items = items;
    }

    private openWindow(): void {
        const [window = 0, ...tabs] = this.link;
        // At most two tabs are passed on, because the fourth number of the link is an entrance.
        uim.show(window, new UIData(undefined, ...tabs.slice(0, 2)));
    }

    private goElsewhere(): void {
        const [, , , place = 0] = this.link;
        deliverToFindNpc(place);
        leaveActivities();
    }
}
