/*
 * Lists the strongholds with name, yield and owner, and lets the player travel to each. The table
 * rows hold no owner: each cell looks it up in allNpcInfo while it is filled. The dialog therefore
 * fills its list on opening and again whenever the owners change.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '../ItemRendererBase';
import { PopUpBase } from '../PopUpBase';

const [NOBODY, OWNED] = [TextStyle.plain, TextStyle.good];
/** A stronghold yields so often a minute. */
const A_MINUTE = 12;

class DuoQiJuDianRender extends skinned(ItemRendererBase<Row<'kuafuduoqiNpc'>>, 'DuoQiJuDianRenderSkin') {
    protected override toInitUIInfo(): void {
        this.txt_go.runs = [{ text: Lang.get('前往'), underline: true }];
        // Reads the data at the time of the tap, so one handler serves whatever row the cell holds
        // by then.
        this.txt_go.onTap(() => {
            const { pointx = 0, pointy = 0 } = this.data ?? {};
            gd.map.gotoStagePoint(pointx, pointy, gd.map.curMapId, true);
        });
    }

    protected override toInitDataBase(): void {
        const { id = 0, add = 0 } = this.data ?? {};
        // Entries read "101#桃园", id and then owner. The id is compared as a number, the first
        // match counts, and a missing entry or an empty name both end as unowned.
        const owner = gd.crossunionoccupy.allNpcInfo
            .map(text => text.split('#'))
            .find(([npc]) => Number(npc) === id)?.[1];
        this.txt_name.text = cm.npc[id]?.name ?? '';
        // An add of 2 shows as 24 a minute.
        this.txt_score.text = `${A_MINUTE * add}${Lang.get('/每分钟')}`;
        this.txt_union.runs = [{ text: owner || Lang.get('无归属'), color: getCol(owner ? OWNED : NOBODY) }];
    }
}

/** Whose the strongholds are in the guilds' fight for land. */
export class DuoQiJuDianDialog extends skinned(PopUpBase, 'DuoQiJuDianDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = DuoQiJuDianRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.crossunionoccupy);
        // The first fill can't wait for a notification, which comes only with a change.
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.occupationOwnersChanged) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        this.list_render.items = Object.values(cm.kuafuduoqiNpc);
    }
}
