import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../ActivityPage';
import { GOAL_NEWS } from '../goals/goalStatus';
import { onlineEntries } from './onlineGifts';

interface Parts {
    list_item: List;
    /** How long the player has been in the game. */
    txt_total: Label;
}

const MINUTE = 60;

/** Rewards for time in the game. The server counts it; the page lets the minutes go on between its records. */
export abstract class OnlinePage extends needs<Parts>()(ActivityPage) {
    override refr(): void {
        super.refr();
        if (this.onlineId) this.asks(() => ActivityModel.ins().send152(this.onlineId));
        this.showRecord();
    }

    override update(id: number): void {
        if (id === Notif.onlineTimeChanged) this.redraw(this.showRecord);
        else if (GOAL_NEWS.includes(id)) this.redraw(this.showList);
    }

    /** The activity whose rewards are listed; 0: there is none. */
    protected get onlineId(): number {
        return this.actMsg.id;
    }

    /** A goal that stands among them. */
    protected get goal(): Row<'activitygoals'> | undefined {
        return undefined;
    }

    private showRecord(): void {
        this.showList();
        this.showOnlineTime(this.onlineId, seconds => {
            const total = seconds ? Lang.get('{0}分钟', Math.floor(seconds / MINUTE)) : '--';
            this.txt_total.runs = Html.toEle(Lang.get('累计在线时长：') + Html.str(total, getCol(TextStyle.good)));
        });
    }

    private showList(): void {
        const entries = onlineEntries(this.onlineId, this.goal);
        if (entries) this.list_item.items = entries;
    }
}
