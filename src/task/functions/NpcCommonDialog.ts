import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { closeTalk, FunctionTalk } from './FunctionTalk';
import { NpcCommonRender, type Offer } from './NpcCommonRender';

/** News after which other offers may be open. */
const STALE: readonly number[] = [Notif.levelChanged, Notif.rebirthChanged, Notif.npcRowsStale];

/** Heights: without offers, and of each; more than the most of them scroll. */
const [BARE, LINE, MOST] = [300, 50, 6];

/** The talk with somebody who leads to places and instances, or who does what his one button says. */
export class NpcCommonDialog extends skinned(FunctionTalk, 'NpcCommonDialogSkin') {
    protected override myCreated(): void {
        super.myCreated();
        this.list_deliver.itemRenderer = NpcCommonRender;
        this.addAutoEventListener(closeTalk, this.btn_leave);
        this.followItemLinks(this.txt_desc);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.bindSubject(gd.player);
        this.present(npc, this.wordsOf(npc));
        this.showList();
    }

    override update(id: number): void {
        if (STALE.includes(id)) this.showList();
    }

    override clear(): void {
        super.clear();
        if (this.isCreated) this.list_deliver.items = [];
    }

    showList(): void {
        if (!this.data) return;
        const offers = this.offersOf(this.data);
        this.list_deliver.items = offers;
        this.height = BARE + LINE * Math.min(MOST, offers.length);
    }

    /** Somebody who only has a farewell says his second text. */
    protected wordsOf({ depiction, deliver, param }: Row<'npc'>): string {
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
