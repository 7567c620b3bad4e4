import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import type { PageFace } from '#ui/heads/PageFace';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { ActivityPage } from '../ActivityPage';
import { DialSpin } from '../draws/DialSpin';
import { showWon } from '../draws/showWon';
import { LuckDialItem } from './LuckDialItem';

interface Parts {
    /** The prizes, round the wheel. */
    list_item: List;
    txt_time: Label;
    head_face: PageFace;
    /** The pointer, and the light on what was won. */
    rotationGro: Group;
    rotationGro0: Group;
    /** What was just won. */
    grp_won: Group;
    item_won: BagEquipRender;
}

const MONEY_NEWS: readonly number[] = [Notif.bagChanged, Notif.currenciesChanged, Notif.newDailyRechargeChanged];

/** What the server says of a wheel; `thisIndex`: what was just won, below 0: nothing. */
type State = Pick<In<4087>, 'thisIndex' | 'alreadyExtractIndex'>;

/** A wheel of fortune: the server says what was won, and the pointer turns there. */
export abstract class DialPage extends needs<Parts>()(ActivityPage) {
    protected readonly cell: new () => BagEquipRender = LuckDialItem;
    /** Its sectors, as `DialSpin` takes them. */
    protected readonly sectors: { sectors?: number; middle?: number; glowAt?: number } = {};
    protected isTurning = false;
    private dial: DialSpin | null = null;
    /** The last state that was shown: all wheels share their news. */
    private seen: State | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = this.cell;
        const { rotationGro: pointer, rotationGro0: glow, buttons } = this;
        this.dial = new DialSpin(this, { pointer, glow, buttons, ...this.sectors });
        this.addAutoEventListener(this.draw, ...buttons);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.recharge);
        this.head_face.figure = ''; // beside a wheel there is only room for the name
        this.rotationGro0.visible = false;
        this.seen = this.state;
        this.showTime();
        this.updateInfor();
    }

    override update(id: number): void {
        if (id === Notif.wheelStateChanged) this.took();
        else if (MONEY_NEWS.includes(id)) this.redraw(this.updataLabel);
    }

    /** They draw. */
    protected abstract get buttons(): readonly Control[];

    /** Counts, points and costs. */
    protected abstract updataLabel(): void;

    /** What can be won. */
    protected get prizes(): GridData[] {
        return this.rows.flatMap(([key, { item }]) => this.prizeOf(item, key) ?? []);
    }

    protected get wheel(): In<4087> | undefined {
        return gd.activity.fuliWheelInfo[this.actMsg.id];
    }

    protected get state(): State | undefined {
        return this.wheel;
    }

    /** The sectors, in their order. */
    protected get rows(): [key: number, row: Pick<Row<'fuliwheel'>, 'item'>][] {
        return Object.entries(cm.fuliwheel[this.actMsg.id] ?? {}).map(([key, row]) => [Number(key), row]);
    }

    protected showTime(): void {
        this.showTimeLeft(this.txt_time);
    }

    /** The sector that a state names, from 0. */
    protected sectorOf({ thisIndex }: State): number {
        return thisIndex;
    }

    /** Results are shown at once. */
    protected get isSkipped(): boolean {
        return false;
    }

    protected draw(): void {
        ActivityModel.ins().send88(this.actMsg.id);
    }

    /** A prize; what was won has a stamp. */
    protected prizeOf(item: string, key: number): GridData | undefined {
        const prize = BoxUtil.getOne(item, ';', gd.player.career);
        const state = this.state?.alreadyExtractIndex.includes(key) ? 1 : 0;
        return prize ? Object.assign(prize, { param: { state } }) : undefined;
    }

    /** What is lifted into the light. */
    protected wonAt(sector: number): GridData | undefined {
        return this.list_item.items.getItemAt(sector) as GridData | undefined;
    }

    protected updateInfor(): void {
        this.list_item.items = this.prizes;
        if (this.state) this.updataLabel();
    }

    private took(): void {
        const { state, dial } = this;
        if (!state || !dial || state === this.seen) return;
        this.seen = state;
        const sector = this.sectorOf(state);
        if (sector >= 0 && this.isSkipped) {
            dial.place(sector);
            this.stopped(sector);
        } else if (sector >= 0) {
            this.isTurning = true;
            dial.spin(sector, () => this.stopped(sector));
            this.updataLabel();
        } else if (this.isTurning) this.updataLabel();
        else this.updateInfor();
    }

    /** What was won is only told now. By then the server may have laid out new prizes. */
    private stopped(sector: number): void {
        this.isTurning = false;
        gd.bag.showErrArrs2();
        showWon(this, this.wonAt(sector));
        this.updateInfor();
    }
}
