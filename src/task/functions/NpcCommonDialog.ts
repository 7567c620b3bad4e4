import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { ListTalk } from './ListTalk';
import { NpcCommonRender, type Offer } from './NpcCommonRender';

/** News after which other offers may be open. */
const STALE: readonly number[] = [Notif.levelChanged, Notif.rebirthChanged, Notif.npcRowsStale];

/** The talk with somebody who leads to places and instances, or who does what his one button says. */
export class NpcCommonDialog extends ListTalk {
    protected override readonly renderer: RendererClass = NpcCommonRender;

    protected override refresh(npc: Row<'npc'>): void {
        this.bindSubject(gd.player);
        super.refresh(npc);
    }

    override update(id: number): void {
        if (STALE.includes(id)) this.showList();
    }

    /** Somebody who only has a farewell says his second text. */
    protected override wordsOf({ depiction, deliver, param }: Row<'npc'>): string {
        return deliver || param ? depiction : (depiction.split('&')[1] ?? '');
    }

    protected offersOf({ deliver, button, param }: Row<'npc'>): Offer[] {
        if (deliver) return String(deliver).split('#').flatMap(placeOf);
        return [{ showName: String(button), ...(param && { param: String(param) }) }];
    }
}

/** The teleport of a number; if the player may not see it, the instance. */
function placeOf(id: string): Offer[] {
    const { [id]: teleport } = cm.deliver;
    const { [id]: instance } = cm.duplicate;
    if (teleport && Logic.checkCondition(teleport.showCondition)) return [teleport];
    return instance && Logic.checkCondition(instance.condition) ? [instance] : [];
}
