import type { BagItem, Long } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import { judge7, judge8 } from '#core/logic/power';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemPrompt } from './ItemPrompt';
import { isOfferedForUse, quickLink } from './quickUse';

const EQUIPMENT = 2;
const WORN_AT_ONCE = 20690001;

/** Offers to wear a better piece of equipment, or to use something that is marked for quick use. */
export class NoticeWearEquipView extends skinned(ItemPrompt, 'NoticeWearEquipViewSkin') {
    row: Row<'item'> | undefined;
    wearer: Long | null = null;

    /** Opens at once, or when those before it are gone; nothing where no prompt is needed. */
    static showNotice(
        entry: BagItem,
        row: Row<'item'>,
        _gain: number,
        wearer: Long | null,
    ): NoticeWearEquipView | null {
        const view = Object.assign(new NoticeWearEquipView(), { entry, row, wearer });
        if (gd.bag.wearEquipTipsArr.length) return view;
        view.showSelf();
        return view.inView ? view : null;
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.cleckJYDLink(), this.txt_link);
    }

    override refr(): void {
        super.refr();
        this.checkIsJYD();
        this.showItem();
        if (this.entry?.itemId === WORN_AT_ONCE) this.accept();
    }

    override update(id: number): void {
        if (id !== Notif.bagChanged || this.isEquipment) return;
        if (this.isStillDue()) this.redraw(this.showItem);
        else this.preDis();
    }

    override preDis(): void {
        super.preDis();
        gd.bag.removeCurWearEquipTips(this);
    }

    override isStillDue(): boolean {
        if (!super.isStillDue() || !this.entry || !this.row) return false;
        if (this.isEquipment) return judge7(this.entry)[0] !== null;
        return quickLink(this.row) !== undefined || isOfferedForUse(this.row);
    }

    protected override act(): void {
        const { entry, wearer } = this;
        if (!entry) return;
        if (!this.isEquipment) return gd.bag.useOffered(entry.count, entry.itemId);
        // of two rings or bracelets the weaker one makes room
        const position = Logic.checkSubType(judge8(entry.itemId));
        gd.player.wearEquip(1, wearer ?? gd.player.uid, position, entry.lid);
        late.AudioManager.playNormal(1, position);
    }

    private get isEquipment(): boolean {
        return this.row?.[ITEM.kind] === EQUIPMENT;
    }

    /** Some things come with a link to where they are used. */
    private checkIsJYD(): void {
        const link = this.row && quickLink(this.row);
        this.txt_title.text = this.isEquipment ? '获得新装备' : '快捷使用';
        this.btn_sure.label = this.isEquipment ? '穿戴' : '使用';
        this.txt_link.visible = link !== undefined;
        this.txt_link.runs = [{ text: link?.text ?? '', underline: true }];
    }

    private cleckJYDLink(): void {
        const link = this.row && quickLink(this.row);
        if (link) Logic.checkLinkOpen2(link.link);
    }

    private showItem(): void {
        const { entry, row } = this;
        if (!entry || !row) return;
        this.item.data = this.isEquipment
            ? (GridFactory.getEquipGrid(entry, 0) ?? null)
            : GridFactory.createItemGridVo(entry.itemId, entry.lid, entry.count);
        this.showName(row, this.isEquipment);
    }
}
