import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ZhuanpanModel } from '#net/messages/groups/ZhuanpanModel';
import { Easing, removeTweens } from '#platform/tween';
import { PopUpBase } from '#ui/PopUpBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { type OpenedBox, stackOf } from './stackOf';

const CELL = 66;
/** With fewer cells in a turn its end would come into view. */
const FEWEST = 4;
/** Where the frame of the prize stands. */
const FRAME = 228;
/** Ms a unit of way while the strip drifts; units a ms while it spins. */
const [DRIFT, SPIN] = [20, 2];
/** The last six cells are passed slower, and the last three slowest. */
const BRAKING = [
    { cells: 6, ms: 0 },
    { cells: 3, ms: 594 },
    { cells: 0, ms: 5000 },
] as const;
/** How long the server may take to say what is won. */
const PATIENCE = 5000;
const State = { ready: 0, spinning: 1, stopping: 2 } as const;

/** Opens a box on a strip of its prizes: the player starts it, stops it, and it slows down on what was won. */
export class BagDialBoxDialogPop extends skinned(PopUpBase, 'BagDialBoxDialogSkin') {
    state: number = State.ready;
    /** Cells of the strip, which repeats them three times. */
    private length = 0;
    /** Where the prize is among them; -1: nobody has said it yet. */
    private cIndex = -1;

    private get box(): OpenedBox {
        return this.opd.data as OpenedBox;
    }

    /** The way after which the strip looks the same again. */
    private get turn(): number {
        return Math.max(1, this.length) * CELL;
    }

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_items.itemRenderer = BagEquipRender;
        this.addAutoEventListener(this.onGoto, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.txt_title.text = cm.item[this.box.id]?.[ITEM.name] ?? '';
        this.btn_go.label = Lang.get('开始');
        this.initBase();
        this.doLoop();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.boxDrawResult) this.tempSave(data);
    }

    /** A prize that is on its way is taken. */
    override closed(): void {
        super.closed();
        if (this.state !== State.ready) ZhuanpanModel.ins().send3();
        this.state = State.ready;
    }

    private initBase(): void {
        const prizes = this.groups.flatMap(boxId => BoxUtil.getBoxList(boxId, '#') ?? []);
        const rounds = Math.ceil(FEWEST / Math.max(1, prizes.length));
        const cells = Array.from({ length: rounds }, () => prizes).flat();
        this.length = cells.length;
        this.list_items.items = [...cells, ...cells, ...cells];
        this.rest();
    }

    /** Boxes of prizes, in the order of the strip. */
    private get groups(): number[] {
        const entries = (cm.box[this.box.id]?.items ?? '').split('#');
        return entries.map(entry => Number(entry.split('-')[0]));
    }

    private rest(): void {
        this.state = State.ready;
        this.cIndex = -1;
        this.btn_go.enabled = true;
    }

    private onGoto(): void {
        if (this.state === State.ready) {
            if (gd.bag.getCount(this.box.id) < 1) return ncm.err(Lang.get('道具不足'));
            this.state = State.spinning;
            this.btn_go.label = Lang.get('停 止');
            this.img_sel.visible = true;
            this.run(this.turn / SPIN);
            ZhuanpanModel.ins().send1(stackOf(this.box));
        } else if (this.state === State.spinning) {
            this.state = State.stopping;
            this.btn_go.enabled = false;
            if (this.cIndex >= 0) this.doSelect();
            else this.later(PATIENCE, () => this.giveUp());
        }
    }

    /** Finds the prize on the strip. */
    private tempSave({ openBoxBean, index }: In<207002>): void {
        const prize = openBoxBean[index];
        if (!prize) return;
        let before = 0;
        for (const boxId of this.groups) {
            const cells = BoxUtil.getBoxList(boxId, '#') ?? [];
            if (boxId === prize.boxId) {
                this.cIndex =
                    before +
                    Math.max(
                        0,
                        cells.findIndex(({ itemId }) => itemId === prize.itemId),
                    );
                break;
            }
            before += cells.length;
        }
        if (this.state === State.stopping) this.doSelect();
    }

    /** The server gives nothing, and has said why. */
    private giveUp(): void {
        if (this.state !== State.stopping || this.cIndex >= 0) return;
        this.rest();
        this.btn_go.label = Lang.get('开始');
        this.doLoop();
    }

    /** Drifts until the player starts it. */
    private doLoop(): void {
        this.img_sel.visible = false;
        this.run(this.turn * DRIFT);
    }

    /** Moves on and on, each turn in `ms`. */
    private run(ms: number): void {
        const { list_items: strip, turn } = this;
        const from = -(-strip.x % turn);
        removeTweens(strip);
        this.tween(strip)
            .set({ x: from })
            .to({ x: from - turn }, ms)
            .loop();
    }

    /** Slows down until the prize stands in the frame. */
    private doSelect(): void {
        const { list_items: strip, turn } = this;
        const end = CELL * this.cIndex + turn - FRAME;
        const at = -strip.x % turn;
        const start = end - BRAKING[0].cells * CELL < turn ? 0 : turn; // the strip looks the same there
        removeTweens(strip);
        const steps = this.tween(strip)
            .to({ x: -turn }, (turn - at) / SPIN)
            .set({ x: -start });
        let from = start;
        for (const { cells, ms } of BRAKING) {
            const to = Math.max(from, end - cells * CELL);
            steps.to({ x: -to }, ms || (to - from) / SPIN, cells ? undefined : Easing.Back.Out);
            from = to;
        }
        steps.call(() => this.stopped());
    }

    private stopped(): void {
        ZhuanpanModel.ins().send3();
        this.rest();
        this.btn_go.label = Lang.get('开启下个宝箱');
    }
}
