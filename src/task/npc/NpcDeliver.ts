import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { type Row, row } from '#core/tables/Row';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const TOKEN = 24;

class NpcDeliverGroup extends skinned(ItemRenderer<string>, 'NpcDeliverSkin.list0') {
    protected override dataChanged(): void {
        this.txt.text = this.data?.split('#')[0] ?? '';
    }
}

/** A destination; locked ones take no taps. */
export class NpcDeliverItem1 extends skinned(
    ItemRenderer<{ deliverId: number; npcCfg: Row<'npc'> }>,
    'NpcDeliverSkin.list1',
) {
    protected override dataChanged(): void {
        const { showName = '', condition = '' } = cm.deliver[this.data?.deliverId ?? 0] ?? {};
        this.txt.text = showName;
        this.currentState = Logic.checkCondition(condition) ? 'unlock' : 'lock';
    }

    protected override selectedChanged(): void {}
}

/** The window of a teleporter with many destinations: groups at the left, their places at the right. */
export class NpcDeliver extends skinned(PopUpBase, 'NpcDeliverSkin') {
    npcCfg = row('npc');
    /** The chosen group. */
    index = 0;

    override myCreated(): void {
        super.myCreated();
        this.list0.itemRenderer = NpcDeliverGroup;
        this.list1.itemRenderer = NpcDeliverItem1;
        this.list0.onSelect(index => {
            this.index = index;
            this.showDeliver();
        });
        this.list1.onItemTap((_, { index }) => this.travel(index));
    }

    override refr(): void {
        super.refr();
        if (this.opd.data) this.npcCfg = this.opd.data as Row<'npc'>;
        this.txt_title.text = this.npcCfg.title;
        this.bindSubject(gd.bag, gd.player);
        this.index = 0;
        this.showInfo();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.showTokens);
        else if (id === Notif.levelChanged) this.redraw(this.showDeliver);
    }

    showInfo(): void {
        this.list0.items = this.groups;
        this.list0.selectedIndex = this.index;
        this.showDeliver();
        this.showTokens();
        this.txt_cost.text = Lang.get('传送1次需消耗马踏飞燕：1');
    }

    private showTokens(): void {
        const count = gd.bag.getCount(TOKEN);
        this.txt_shoes.runs = [
            { text: Lang.get('当前马踏飞燕：') },
            { text: String(count), color: count > 0 ? Html.New101 : Html.New106 },
        ];
    }

    /** The places of the chosen group that may be listed. */
    showDeliver(): void {
        this.list1.items = this.places.map(({ id }) => ({ deliverId: id, npcCfg: this.npcCfg }));
    }

    private get groups(): string[] {
        return String(this.npcCfg.deliver).split('&').filter(Boolean);
    }

    private get places(): Row<'deliver'>[] {
        const [, ...ids] = (this.groups[this.index] ?? '').split('#');
        return ids
            .flatMap(id => cm.deliver[id] ?? [])
            .filter(({ showCondition }) => showCondition && Logic.checkCondition(showCondition));
    }

    private travel(index: number): void {
        const place = this.places[index];
        if (place && Logic.checkCondition(place.condition) && Logic.deliverToFindNpc(place.id, true)) this.closeUI();
    }
}
