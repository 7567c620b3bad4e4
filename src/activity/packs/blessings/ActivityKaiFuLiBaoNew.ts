import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { GiftPackCell } from '../gifts/GiftPackCell';
import { OpeningPackPage } from '../gifts/OpeningPackPage';
import { type Gear, gearsOf } from './gears';

const BOXES = [0, 1, 2, 3];
const CHEST = 'activity_tehui_json.tehui_icon_box_';
/** What a box holds comes out of it, stays a while and goes back. */
const [MOVES, STAYS, ABOVE, SMALL] = [500, 2500, -36, 0.1];

class ActivityKaiFuLiBaoNewRender extends skinned(GiftPackCell, 'ActivityKaiFuLiBaoNewRenderSkin') {
    protected override limitText(left: number): string {
        return `${Lang.get('限购：')}${left}`;
    }
}

/** Opening packs; what all of them have brought opens boxes. */
export class ActivityKaiFuLiBaoNew extends skinned(OpeningPackPage, 'ActivityKaiFuLiBaoNewSkin') {
    protected override readonly cell = ActivityKaiFuLiBaoNewRender;
    protected override readonly hasDeals = false;
    private gears: Gear[] = [];
    /** Boxes that show what they hold. */
    private readonly shown = new Map<number, BagEquipRender>();

    override myCreated(): void {
        super.myCreated();
        for (const box of BOXES)
            this.addAutoEventListener(() => this.onClickHandler(box), this.part(Group, `grp${box}`));
    }

    override refr(): void {
        super.refr();
        ActivityModel.ins().send224(this.actMsg.id); // answered by `blessingValueChanged`
        this.updateProInfo();
    }

    override update(id: number): void {
        if (id === Notif.blessingValueChanged) this.redraw(this.updateProInfo);
        super.update(id);
    }

    updateProInfo(): void {
        this.gears = gearsOf(this.actMsg.id).slice(0, BOXES.length); // another row may take the player by now
        const { progress } = this.record;
        const { gears } = this;
        this.txt_total.text = progress;
        for (const box of BOXES) {
            const gear = gears[box];
            const group = this.part(Group, `grp${box}`);
            group.visible = gear !== undefined;
            if (!gear) continue;
            group.x = this.img_process.x + this.placeOf(box) * this.img_process.width - group.width / 2;
            this.part(Label, `txt_gear${box}`).text = `${gear.gear}${Lang.get('次')}`;
            this.part(Image, `img_hint${box}`).visible = this.isReady(gear);
            this.showChest(box);
        }
        this.img_process.value = 100 * this.filled(progress);
    }

    private get record(): { progress: number; rewardList: readonly number[] } {
        return gd.activity.huiKuiHaoli[this.actMsg.id] ?? { progress: 0, rewardList: [] };
    }

    /** Along the bar; a single box stands at its end. */
    private placeOf(box: number): number {
        return this.gears.length > 1 ? box / (this.gears.length - 1) : 1;
    }

    /** The bar grows from box to box, however far apart their steps are. */
    private filled(progress: number): number {
        const { gears } = this;
        const reached = gears.filter(({ gear }) => progress >= gear).length;
        const [last, next] = [gears[reached - 1], gears[reached]];
        if (gears.length === 1 && next) return progress / next.gear;
        const part = last && next ? (progress - last.gear) / (next.gear - last.gear) : 0;
        return last ? this.placeOf(reached - 1) + part * this.placeOf(1) : 0;
    }

    private isReady({ gear, id }: Gear): boolean {
        const { progress, rewardList } = this.record;
        return progress >= gear && !rewardList.includes(id);
    }

    private showChest(box: number): void {
        const isOpen = this.shown.has(box) || this.record.rewardList.includes(this.gears[box]?.id ?? 0);
        this.part(Image, `imgBox${box}`).source = `${CHEST}${box + 1}${isOpen ? '_1' : ''}`;
    }

    private onClickHandler(box: number): void {
        const gear = this.gears[box];
        if (!gear) return;
        if (this.isReady(gear)) ActivityModel.ins().send223(this.actMsg.id, gear.id);
        else this.preview(box, gear);
    }

    private preview(box: number, { show }: Gear): void {
        const thing = BoxUtil.getOne(show);
        if (!thing || this.shown.has(box)) return;
        const group = this.part(Group, `grp${box}`);
        const slot = group.addChild(new BagEquipRender());
        const [x, y] = [group.width / 2, group.height / 2];
        Object.assign(slot, { data: thing, anchorX: 0.5, anchorY: 0.5, x, y, scaleX: SMALL, scaleY: SMALL });
        slot.touchEnabled = slot.touchChildren = false;
        this.shown.set(box, slot);
        this.showChest(box);
        const end = this.hold(() => {
            this.shown.delete(box);
            slot.dispose();
        });
        this.tween(slot)
            .to({ scaleX: 1, scaleY: 1, y: ABOVE }, MOVES)
            .set({ touchEnabled: true, touchChildren: true })
            .wait(STAYS)
            .to({ scaleX: SMALL, scaleY: SMALL, y }, MOVES)
            .call(() => {
                end();
                this.showChest(box);
            });
    }
}
