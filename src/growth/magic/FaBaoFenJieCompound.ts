import { cm } from '#core/cm';
import type { magicGridData } from '#core/contracts/types';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { MagicweaponModel } from '#net/messages/groups/MagicweaponModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { PieceCell } from '../shared/PieceCell';
import { piecesIn, Source } from '../shared/pieces';
import { categoryOf, SLOTS, slotsOf, tryIn } from './trialSlots';

const HELP = 2749;
const MAGIC_WEAPON = 7;
const LAST_POSITION = 10;
/** The tip shows what is tried out, too. */
const MADE = 12;

/** A worn piece, or a magic weapon for it. */
class MagicPieceCell extends PieceCell {
    protected override hasHint({ index }: BagEquipGridData): boolean {
        return index > 0 && gd.magicweapon.checkRedByPos(index);
    }
}

/** Magic weapons in worn gear: several are tried out and paid together, one at a time is taken out. */
export class FaBaoFenJieCompound extends skinned(UIBase, 'FaBaoFenJieCompoundSkin') {
    private piece: BagEquipGridData | null = null;
    /** 0: none. */
    private chosen = 0;
    private unlocking: Row<'fabaokong'> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_Equip.itemRenderer = MagicPieceCell;
        this.hold(this.list_Equip.onItemTap(entry => gd.magicweapon.sendChose(entry as BagEquipGridData)));
        this.hold(this.rg_source.onChange(() => this.showPageList()));
        this.addAutoEventListener(() => this.choosePiece(null), this.item);
        this.item_result.keepTaps();
        this.addAutoEventListener(this.showResult, this.item_result);
        for (const slot of SLOTS) {
            this.cellOf(slot).keepTaps();
            this.addAutoEventListener(() => this.onItemClick(slot), this.cellOf(slot));
            this.addAutoEventListener(() => this.askToUnlock(slot), this.part(Control, `gp_suo_${slot}`));
        }
        this.addAutoEventListener(this.inlay, this.btn_compound);
        this.addAutoEventListener(this.takeOut, this.btn_fenli);
        this.addAutoEventListener(this.unlock, this.btn_agree);
        this.addAutoEventListener(this.closeQuestion, this.btn_cancel, this.btn_hide);
        this.addHelp(this.btn_help, HELP);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.angler, gd.player, gd.magicweapon);
        this.closeQuestion();
        this.choosePiece(null);
        MagicweaponModel.ins().send4();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged) this.redraw(this.showAll);
        else if (id === Notif.magicWeaponCellChosen) this.choose(data as BagEquipGridData);
        else if (id === Notif.magicWeaponSlotsChanged) {
            this.closeQuestion();
            gd.magicweapon.gridsData = slotsOf(this.piece?.index ?? 0);
            this.chosen = this.nextSlot();
            this.redraw(this.showAll);
        }
    }

    override closed(): void {
        super.closed();
        gd.magicweapon.gridsData = {};
    }

    private cellOf(slot: number): BagEquipRender {
        return this.part(BagEquipRender, `item_${slot}`);
    }

    private slot(slot: number): magicGridData | undefined {
        return gd.magicweapon.gridsData[slot];
    }

    /** Weapons that are tried out, with their slots. */
    private get tried(): magicGridData[] {
        return SLOTS.flatMap(slot => this.slot(slot) ?? []).filter(
            ({ unlock, isTmp, itemConfigId }) => unlock && isTmp && itemConfigId > 0,
        );
    }

    private showAll(): void {
        this.showPageList();
        this.updateItem();
        this.updateBtnState();
    }

    /** Worn pieces, or the magic weapons in the bag that still fit the chosen one. */
    private showPageList(): void {
        const { piece } = this;
        const isInBag = Number(this.rg_source.selectedValue) === 1;
        const taken = SLOTS.map(slot => categoryOf(this.slot(slot)?.itemConfigId ?? 0));
        this.list_Equip.items = isInBag
            ? piecesIn(
                  Source.bag,
                  (_weapon, row) =>
                      row[ITEM.equipClass] === MAGIC_WEAPON &&
                      row[ITEM.slot] === piece?.config?.[ITEM.slot] &&
                      !taken.includes(row[ITEM.category]),
              )
            : piecesIn(Source.worn, ({ index }) => index >= 1 && index <= LAST_POSITION);
        this.list_Equip.selectedIndex = -1;
        const hint = isInBag ? (piece ? '没有可镶嵌的法宝' : '请先选择身上装备') : '没有穿戴装备';
        this.txt_empty.text = this.list_Equip.items.length ? '' : Lang.get(hint);
    }

    private choose(entry: BagEquipGridData): void {
        if (entry.index >= 1) return this.choosePiece(entry);
        this.chosen = this.nextSlot();
        const slot = this.slot(this.chosen);
        if (slot?.unlock && slot.isTmp) tryIn(slot, entry);
        else ncm.err(Lang.get('没有空的法宝槽位'));
        this.showAll();
    }

    /** The first empty slot; without one the chosen slot stays. */
    private nextSlot(): number {
        const free = SLOTS.find(slot => this.slot(slot)?.unlock && !this.slot(slot)?.itemConfigId);
        return free ?? (this.chosen || Number(this.piece !== null));
    }

    private choosePiece(piece: BagEquipGridData | null): void {
        this.piece = piece;
        this.chosen = 0;
        this.item.data = this.item_result.data = piece && Object.assign(gd.forge.cloneEquip(piece), { hidebg: true });
        this.img_add.visible = piece === null;
        this.rg_source.selectedValue = Number(piece !== null);
        gd.magicweapon.gridsData = slotsOf(piece?.index ?? 0);
        this.scr_item.stop();
        this.scr_item.scrollTo({ y: 0 });
        this.showAll();
    }

    private updateItem(): void {
        for (const slot of SLOTS) {
            const grid = this.slot(slot);
            this.cellOf(slot).data = grid?.unlock ? grid.equip : null;
            this.part(Control, `gp_suo_${slot}`).visible = !grid?.unlock;
            this.part(Control, `imgChoose_${slot}`).visible = slot === this.chosen;
        }
    }

    private updateBtnState(): void {
        const { tried, piece } = this;
        const chosen = this.slot(this.chosen);
        const isHeld = Boolean(chosen?.unlock && !chosen.isTmp);
        this.btn_compound.visible = piece !== null && tried.length > 0;
        this.btn_fenli.visible = piece !== null && !tried.length && isHeld;
        const fee = this.btn_compound.visible
            ? feeFor(tried)
            : this.btn_fenli.visible
              ? gd.magicweapon.getCfgById(chosen?.slotConfigId ?? 0)?.outcost
              : '';
        this.addUseConsumption1(fee ? new UseConsumptionOb(fee, '', null, false, true) : null, this.gp_cost);
    }

    /** A weapon that is tried out goes back; one that is set in can be taken out. */
    private onItemClick(at: number): void {
        const slot = this.slot(at);
        if (!slot?.unlock) return;
        this.chosen = at;
        for (const grid of slot.isTmp ? [slot] : this.tried) tryIn(grid, null);
        this.showAll();
    }

    private showResult({ x, y }: { x: number; y: number }): void {
        if (this.piece) TipsManager.Instance.showTips(TipKind.equipment, this.piece, MADE, x, y);
    }

    private inlay(): void {
        const weapons = this.tried.flatMap(({ equip, slotConfigId }) =>
            equip?.lid ? [{ weaponId: equip.lid, slotConfigId }] : [],
        );
        if (weapons.length) MagicweaponModel.ins().send5(weapons);
    }

    private takeOut(): void {
        const slot = this.slot(this.chosen);
        if (slot?.unlock && !slot.isTmp) MagicweaponModel.ins().send6([slot.slotConfigId]);
    }

    /** The first slot is never locked for long: the server opens it. */
    private askToUnlock(at: number): void {
        if (!this.piece) return ncm.err(Lang.get('请先选择身上装备'));
        const row = cm.fabaokong[this.piece?.index ?? 0]?.[at];
        if (at === 1 || !row || this.slot(at)?.unlock) return;
        if (!Logic.checkCondition(row.condition)) return ncm.err(Logic.getConditionListShow(row.condition));
        const [price] = readCost(row.cost);
        if (!price) return;
        this.unlocking = row;
        const name = cm.item[price.id]?.[ITEM.name] ?? '';
        this.txt_desc.runs = Html.toEle(`${Lang.get('消耗')}${price.count}${name}${Lang.get('可以解锁这个法宝槽位')}`);
        this.gp_lock.visible = true;
    }

    private unlock(): void {
        const row = this.unlocking;
        if (!row || this.slot(row.index)?.unlock) return;
        if (!Logic.checkCondition(row.condition)) return ncm.err(Logic.getDiscontentCondition(row.condition));
        if (gd.bag.checkEnoughCost(row.cost)) MagicweaponModel.ins().send3(row.id);
    }

    private closeQuestion(): void {
        this.unlocking = undefined;
        this.gp_lock.visible = false;
    }
}

/** All are paid in the same coin. */
function feeFor(tried: readonly magicGridData[]): string {
    const fees = tried.flatMap(({ slotConfigId }) => readCost(gd.magicweapon.getCfgById(slotConfigId)?.incost ?? ''));
    return `${fees.at(-1)?.id ?? 0}#${fees.reduce((sum, { count }) => sum + count, 0)}`;
}
