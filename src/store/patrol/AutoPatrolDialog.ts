import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { AutopatrolModel } from '#net/messages/groups/AutopatrolModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { PatrolList, type PatrolRow, type PatrolSlot } from './patrolIds';

const placesOf = (page: string): PatrolRow[] =>
    (cm.patrolMaps[PatrolList.places]?.[page] ?? []).filter(({ conditions }) => Logic.checkCondition(conditions));

/** A land. */
class AutoPatrolPageRender extends skinned(ItemRendererBase<string>, 'AutoPatrolPageRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = `${this.data ?? ''}${Lang.get('大陆')}`;
    }
}

/** One place that the player may choose. */
export class AutoPatrolDialogRender extends skinned(ItemRendererBase<PatrolRow>, 'AutoPatrolDialogRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.name ?? '';
        this.img_chosen.visible = gd.autopatrol.checkMap(this.data?.id ?? 0);
    }
}

/** Chooses the place of a slot, land by land; opened with the slot. */
export class AutoPatrolDialog extends skinned(PopUpBase, 'AutoPatrolDialogSkin') {
    private pages: string[] = [];

    override myCreated(): void {
        super.myCreated();
        this.list_page.itemRenderer = AutoPatrolPageRender;
        this.list_map.itemRenderer = AutoPatrolDialogRender;
        this.hold(this.list_page.onSelect(() => this.showPage()));
        this.hold(this.list_map.onItemTap((_, { index }) => this.choose(index)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.autopatrol);
        this.pages = Object.keys(cm.patrolMaps[PatrolList.places] ?? {}).filter(page => placesOf(page).length);
        this.list_page.items = this.pages;
        const current = String(cm.patrolMap[this.slot?.xunhangId ?? 0]?.page ?? '');
        const at = this.pages.indexOf(current);
        this.list_page.selectedIndex = at < 0 ? this.pages.length - 1 : at;
        this.list_page.reveal(this.list_page.selectedIndex);
        this.showPage();
    }

    override update(id: number): void {
        if (id === Notif.patrolInfoArrived) this.redraw(this.showPage);
    }

    private get slot(): PatrolSlot | undefined {
        return this.opd.data as PatrolSlot | undefined;
    }

    private showPage(): void {
        this.list_map.items = placesOf(this.pages[this.list_page.selectedIndex] ?? '');
    }

    private choose(index: number): void {
        const place = placesOf(this.pages[this.list_page.selectedIndex] ?? '')[index];
        if (place && this.slot) AutopatrolModel.ins().send2(this.slot.cfgId, place.id);
        this.closeUI();
    }
}
