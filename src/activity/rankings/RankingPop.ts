import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { type Row, row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PopUpBase } from '#ui/PopUpBase';
import { rankRows } from './rankRows';

const RANK = 50;

interface Parts {
    txt_title: Label;
    txt_rank: Label;
    list_item: List;
}

/** A window with the ranking of an activity, whose row it is opened with. */
export abstract class RankingPop extends needs<Parts>()(PopUpBase) {
    protected activity: Row<'activitys'> = row('activitys');

    override refr(): void {
        super.refr();
        this.activity = this.opd.data as Row<'activitys'>;
        this.txt_title.text = this.activity.name;
        this.bindSubject(gd.activity);
        ActivityModel.ins().send27(this.activity.id); // answered by `activityRanksChanged`
        this.showPlaces();
    }

    override update(...[id, data]: NotifArgs): void {
        const { groupId } = (data ?? {}) as { groupId?: number };
        if (id === Notif.activityRanksChanged && groupId === this.activity.group) this.redraw(this.showPlaces);
    }

    protected abstract listPlaces(): void;

    private showPlaces(): void {
        const { own } = rankRows(this.activity);
        const rank = own ? String(own.rank) : Lang.get('未上榜');
        this.txt_rank.runs = Html.toEle(Lang.get('我的排名：') + Html.str(rank, getCol(RANK)));
        this.listPlaces();
    }
}
