import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { offeredKinds, rowsOf } from './pickupKinds';

const STEP = 100;

/** What is picked up by itself. */
export class SystemSet_sq extends skinned(UIBase, 'SystemSet_sqSkin') {
    override myCreated(): void {
        super.myCreated();
        const { scroller } = this;
        this.hold(scroller.onScroll(() => this.showArrows()));
        this.hold(scroller.onLayout(() => this.showArrows()));
        this.addAutoEventListener(() => scroller.scrollTo({ y: scroller.scrollY - STEP }), this.btn_up);
        this.addAutoEventListener(() => scroller.scrollTo({ y: scroller.scrollY + STEP }), this.btn_down);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.kinds.items = offeredKinds();
        this.scroller.scrollTo({ y: 0 });
        this.showArrows();
    }

    override update(...[id, setting]: NotifArgs): void {
        if (id !== Notif.settingChanged) return;
        for (const kind of this.kinds.items.source)
            if (rowsOf(kind.type).some(row => row.id === setting)) this.kinds.items.itemUpdated(kind);
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.NewShiquTipsDialog);
    }

    private get kinds(): List<Row<'pickup'>> {
        return this.list_kinds as List<Row<'pickup'>>;
    }

    /** Each arrow shows while there is more that way. */
    private showArrows(): void {
        const { position, end } = this.scroller.axes.y;
        this.btn_up.visible = position > 0;
        this.btn_down.visible = position < end;
    }
}
