import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { JiutianModel } from '#net/messages/groups/JiutianModel';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import { closeTalk } from './FunctionTalk';
import { runNpcAction } from './runNpcAction';

/** What somebody offers: a place, or with `param` what his button does; with neither it ends the talk. */
export interface Offer {
    id?: number;
    showName?: string;
    tips?: string;
    param?: string;
}

const LINK = 194;
const RECOMMENDED = 1;
/** The floors of the nine heavens: "entry#map&…". */
const FLOORS = 43055;

export class NpcCommonRender extends NpcDialogItem<Offer> {
    protected override toInitDataBase(): void {
        const { showName, tips } = this.data ?? {};
        this.txt1.runs = Html.getHTML(showName || tips || '', getCol(LINK), true);
    }

    override touchevt(): void {
        const { id, param } = this.data ?? {};
        if (!id) {
            if (param) runNpcAction(param);
            return closeTalk();
        }
        const { [id]: teleport } = cm.deliver;
        if (teleport?.tuijian === RECOMMENDED) return enterFloors(teleport.toMapId);
        if (teleport) {
            if (Logic.deliverToFindNpc(id, true)) closeTalk();
        } else if (cm.duplicate[id]) {
            DuplicateModel.ins().send2(id);
            closeTalk();
        }
    }
}

function enterFloors(map: number): void {
    for (const floor of globalText(FLOORS).split('&')) {
        const [entry = 0, to] = readNumbers(floor);
        if (to === map) JiutianModel.ins().send1(entry);
    }
}
