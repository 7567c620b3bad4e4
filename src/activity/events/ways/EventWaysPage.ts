import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { deliverToFindNpc } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { leaveActivities } from '../../framework/leaveActivities';
import { GOAL_NEWS } from '../../goals/goalStatus';
import { goToEvent } from '../goToEvent';
import { keepInMiddle } from '../keepInMiddle';
import { type Way, WayCell } from './WayCell';

/** From one card to the next. */
const PITCH = 224;

interface Parts {
    img_bg: Image;
    img_title: Image;
    txt_time: Label;
    txt_desc: Label;
    list_reward: List;
    list_way: List;
    scr_way: Scroller;
}

/** An event on several maps, with a card for each way there. */
export abstract class EventWaysPage extends needs<Parts>()(ActivityPage) {
    /** A text about all events of this kind, before what the activity says of itself. */
    protected get intro(): number {
        return 0;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_way.itemRenderer = WayCell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge, gd.player);
        const texts = [this.intro ? Lang.getId(this.intro) : '', ActivityTimeUtil.getActivtyDesc(this.actMsg)];
        this.txt_desc.runs = Html.toEle(texts.filter(Boolean).join('<br>'));
        this.showTimeLeft(this.txt_time, { prefix: '', prefixStyle: null, ended: '活动已结束' });
        this.updateInfo();
    }

    override update(...[id]: NotifArgs): void {
        if (GOAL_NEWS.includes(id) || id === Notif.dailyRechargeChanged || id === Notif.levelChanged)
            this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_reward.items = BoxUtil.getItemOrBox(this.actMsg.remarks);
        this.showWays();
    }

    protected abstract ways(): Way[];

    protected showWays(): void {
        this.list_way.items = this.ways();
        keepInMiddle(this.scr_way, this.list_way.items.length, PITCH);
    }

    /** The teleports that the activity names. */
    protected get teleports(): Row<'deliver'>[] {
        return readNumbers(String(this.actMsg.param)).flatMap(id => cm.deliver[id] ?? []);
    }

    /** Closes the window once the player is on the way. */
    protected readonly leaveFor = ({ id }: Row<'deliver'>): void => {
        if (goToEvent(this.actMsg, () => deliverToFindNpc(id, true))) leaveActivities();
    };
}

export const isOpen = ({ condition }: Row<'deliver'>): boolean => checkCondition(condition);
