import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { GradbossModel } from '#net/messages/groups/GradbossModel';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';

/** Kind of the event in which guilds race for a boss. */
const GUILD_RACE = 23;

/** A daily event. */
export class NpcActDialogItem extends NpcDialogItem<{ actId: string }> {
    protected override toInitDataBase(): void {
        this.txt1.runs = Html.getHTML(this.event?.name ?? '', Html.New126, true);
    }

    override touchevt(): void {
        const { event } = this;
        if (!event) return;
        const [map] = readNumbers(event.param);
        if (event.activityType === GUILD_RACE) enterRace();
        else if (map) gd.inst.sendReqEnterArpgMapMessaged(map);
    }

    private get event(): Row<'dailyActivityTime'> | undefined {
        return cm.dailyActivityTime[this.data?.actId.split('#')[0] ?? ''];
    }
}

function enterRace(): void {
    if (!gd.union.haveUnion) return ncm.err(Lang.get('您还没有行会，请先加入行会'));
    const { rankData } = gd.boss;
    if (rankData) Object.assign(rankData, { unionRankList: [], playerRankList: [] }); // of the last race
    GradbossModel.ins().send1();
}
