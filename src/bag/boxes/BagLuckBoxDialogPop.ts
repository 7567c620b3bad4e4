import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ZhuanpanModel } from '#net/messages/groups/ZhuanpanModel';
import { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';
import { awaitDraw } from './awaitDraw';
import { type OpenedBox, stackOf } from './stackOf';
import { WheelItem3 } from './WheelItem3';

const CELLS = 8;
const LAPS = 3;
const STEP = 100;

/** Opens a box on a wheel of eight prizes: a marker circles them and stops on what was won. */
export class BagLuckBoxDialogPop extends skinned(PopUpBase, 'BagLuckyBoxWheelDialogSkin') {
    /** 0: what was drawn waits to be revealed; 1: each further draw reveals itself. */
    state = 0;
    /** The cell that is won. */
    cIndex = -1;
    /** Where the marker rests. */
    nowIndex = 0;
    private stopMarker: (() => void) | null = null;
    private drawn = (): void => {};

    private get box(): OpenedBox {
        return this.opd.data as OpenedBox;
    }

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_items.itemRenderer = WheelItem3;
        this.addAutoEventListener(this.onGoto, this.btn_goTo);
        this.addAutoEventListener(this.clickSelect, this.checkbox);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.txt_title.text = cm.item[this.box.id]?.[ITEM.name] ?? '';
        this.checkbox.selected = !gd.bag.bagLuckyWheelShowEff;
        this.state = 0;
        this.cIndex = -1;
        this.stopMarker = null;
        this.ask();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.boxDrawResult) this.tempSave(data);
    }

    /** What was drawn is taken, revealed or not. */
    override closed(): void {
        super.closed();
        if (this.state === 0 || this.stopMarker) ZhuanpanModel.ins().send3();
        this.stopMarker = null;
    }

    private ask(): void {
        this.drawn = awaitDraw(this, this.btn_goTo);
        ZhuanpanModel.ins().send1(stackOf(this.box));
    }

    private tempSave({ openBoxBean, index }: In<207002>): void {
        this.drawn();
        const prizes = openBoxBean.flatMap(prize => prize ?? []);
        this.list_items.items = prizes.map(({ itemId, count }) =>
            GridFactory.createItemGridVo(itemId, Long.Zero, count),
        );
        this.cIndex = index;
        this.list_items.draw();
        if (this.state !== 0) this.reveal();
    }

    private onGoto(): void {
        if (gd.bag.getCount(this.box.id) < 1) return ncm.err(Lang.get('道具不足'));
        if (this.state !== 0 || this.cIndex < 0) return this.ask();
        this.state = 1;
        this.reveal();
    }

    private clickSelect(): void {
        gd.bag.bagLuckyWheelShowEff = !this.checkbox.selected;
    }

    private reveal(): void {
        if (gd.bag.bagLuckyWheelShowEff) return this.doTween();
        this.showArraw(this.cIndex);
        ZhuanpanModel.ins().send3();
    }

    private doTween(): void {
        this.stopMarker?.();
        this.btn_goTo.enabled = false;
        const way = this.cIndex - this.nowIndex;
        let left = LAPS * CELLS + (way > 0 ? way : CELLS + way);
        let at = this.nowIndex;
        this.stopMarker = this.every(STEP, () => {
            if (left-- <= 0) return this.arrive();
            at = (at + 1) % CELLS;
            this.showArraw(at);
        });
    }

    private arrive(): void {
        this.stopMarker?.();
        this.stopMarker = null;
        this.nowIndex = this.cIndex;
        this.btn_goTo.enabled = true;
        ZhuanpanModel.ins().send3();
    }

    private showArraw(marked: number): void {
        for (let at = 0; at < this.list_items.items.length; at++) {
            const cell = this.list_items.getCell(at);
            if (cell instanceof WheelItem3) cell.setShow(at === marked);
        }
    }
}
