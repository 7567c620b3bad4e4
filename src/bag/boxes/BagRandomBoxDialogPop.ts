/*
 * Shows one 10041 record at a time and lets the player reveal its prize. `take` resets the window
 * for a record and fills the ring. The button then runs `open`, which lets the light run to
 * `targetIndex` and ends in `endEff`. Once the prize is seen, the same button asks for another box
 * through `checkNext`; the answer comes back through `update` into `take`. `targetIndex` is the
 * shared state that tells both cases apart, and `announce` sets it to -1, so a record is announced
 * no more than once.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { PopUpBase } from '#ui/PopUpBase';
import { awaitDraw } from './awaitDraw';
import { WheelItem2 } from './WheelItem2';

const EFFECTS = 'resource/assets/eff/gameui/openBoxEff';
const LAPS = 2;
const STEP = 100;

/** Opens a box on a ring of its prizes: a light circles them, and what was won appears in the middle. */
export class BagRandomBoxDialogPop extends skinned(PopUpBase, 'BagRandomBoxDialogSkin') {
    /** The cell that is won; -1: the player has seen it. */
    targetIndex = -1;
    private record: In<10041> | null = null;
    private eff1: MovieClip | null = null;
    private eff2: MovieClip | null = null;
    private stopLight: (() => void) | null = null;
    /**
     * Ends the wait that `checkNext` began. It does nothing at first, so `take` can call it for a
     * record that no tap here asked for.
     */
    private drawn = (): void => {};

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_items.itemRenderer = WheelItem2;
        this.addAutoEventListener(this.open, this.btn_open);
        this.addAutoEventListener(this.closeUI, this.btn_get);
        this.addAutoEventListener(() => {
            gd.bag.bagRandomBoxShowEff = !this.checkbox.selected;
        }, this.checkbox);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.checkbox.selected = !gd.bag.bagRandomBoxShowEff;
        this.take(this.opd.data as In<10041>);
        uim.hide(UIType.RolePop);
    }

    /** The next box. */
    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.bagExchangeRecord) this.take(data);
    }

    /** What was won is taken, whether the player has seen it or not. */
    override closed(): void {
        super.closed();
        this.announce();
        this.clearEff1();
        this.clearEff2();
    }

    private take(record: In<10041>): void {
        this.record = record;
        // The record counts cells from 1, the list from 0: index 4 is cell 3.
        this.targetIndex = record.index - 1;
        this.txt_title.text = cm.item[record.cfgId]?.[ITEM.name] ?? '';
        this.btn_open.label = Lang.get('开启');
        // Stops the timer of `awaitDraw` as well; left running, it could switch the button on
        // again in the middle of the next run of the light.
        this.drawn();
        this.btn_open.enabled = true;
        this.btn_get.visible = false;
        this.clearEff1();
        this.clearEff2();
        this.item.data = null;
        this.loadListArr();
    }

    private loadListArr(): void {
        const prizes = this.record?.beans.flatMap(prize => prize ?? []) ?? [];
        this.list_items.items = prizes.map(({ itemId, count }) => GridFactory.createEquipGridVo(itemId, null, count));
        this.list_items.draw();
    }

    private getTargetItemId(): number {
        return this.record?.beans[this.targetIndex]?.itemId ?? 0;
    }

    private open(): void {
        this.clearEff2();
        this.item.data = null;
        // A target is still set while the prize is unseen, so the first tap reveals it and the
        // next one opens another box.
        if (this.targetIndex >= 0) this.doTween();
        else this.checkNext();
    }

    private doTween(): void {
        this.btn_open.enabled = false;
        this.eff1 = new MovieClip(`${EFFECTS}1`);
        this.effGroup.addChild(this.eff1);
        this.eff1.play();
        // Without the effect the light never moves; `endEff` disposes of it at once and shows the
        // prize.
        if (!gd.bag.bagRandomBoxShowEff) return this.endEff();
        const { length } = this.list_items.items;
        let step = 0;
        // The light makes two full laps and then goes on to the prize. With 8 cells and target 2
        // the last step is 2 * 8 + 2 = 18, and 18 % 8 is cell 2.
        const showEff = (): void => {
            this.placeLight(step % length);
            if (step++ >= LAPS * length + this.targetIndex) this.endEff();
        };
        // The timer is stored before the first call, so that `endEff` can stop it even if that
        // call is already the last.
        this.stopLight = this.every(STEP, showEff);
        showEff();
    }

    /** Around a cell of the ring. */
    private placeLight(at: number): void {
        const cell = this.list_items.getCell(at);
        if (cell && this.eff1) Object.assign(this.eff1, { x: cell.x - 15, y: cell.y - 15 });
    }

    /** The light has stopped. */
    private endEff(): void {
        // Read before `announce`, which sets `targetIndex` to -1 and so makes the prize
        // unreachable.
        const prize = this.record?.beans[this.targetIndex];
        this.clearEff1();
        this.announce();
        if (prize) {
            const cell = GridFactory.createItemGridVo(prize.itemId, null, prize.count);
            this.item.data = Object.assign(cell, { hidebg: true });
        }
        this.eff2 = new MovieClip(`${EFFECTS}2`);
        this.mainGro.addChild(this.eff2);
        this.eff2.play();
        this.btn_open.enabled = true;
        this.btn_open.label = Lang.get('开启下个');
        this.btn_get.visible = true;
    }

    /** Tells the server that the prize was seen. */
    private announce(): void {
        const itemId = this.getTargetItemId();
        this.targetIndex = -1;
        // With the target at -1 there is no item id, so closing the window after the prize was
        // shown sends nothing more.
        if (!itemId || !this.record) return;
        ChatModel.ins().send14(this.record.announceId, itemId, this.record.cfgId);
        BagModel.ins().send46();
    }

    /** Opens another box of the same kind. */
    private checkNext(): void {
        const itemId = this.record?.cfgId ?? 0;
        if (gd.bag.getCount(itemId) < 1) return ncm.err(Lang.get('道具不足'));
        this.drawn = awaitDraw(this, this.btn_open);
        gd.bag.sendReqUseItem(1, itemId, 0, undefined, true);
    }

    private clearEff1(): void {
        // The timer goes first, since a tick after the effect is gone could still reach `endEff`.
        this.stopLight?.();
        this.stopLight = null;
        this.eff1?.dispose();
        this.eff1 = null;
    }

    private clearEff2(): void {
        this.eff2?.dispose();
        this.eff2 = null;
    }
}
