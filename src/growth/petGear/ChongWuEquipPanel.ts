/*
 * Lets the player choose either a position on the pet or a piece in the bag, and points the
 * buttons at that choice. Three fields hold it: position always names the row being strengthened,
 * piece is the chosen bag entry, and isAtPosition tells whether the worn piece counts. The choose
 * methods change these fields and redraw what depends on them. Buttons then open another window or
 * send a request, and update redraws the parts that a notice touches. The worn pieces and the
 * strengthening rows themselves live in gd.chongWuEquip.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { ChongWuEquipItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { ChongWuEquipModel } from '#net/messages/groups/ChongWuEquipModel';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { PetEquipRender } from '#ui/slots/PetEquipRender';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { pickerCells, tipByHolding } from '../shared/picker';
import { PET_POSITIONS, strengtheningAt } from './ChongWuEquipData';
import { ChongWuEquipRender, petCell } from './ChongWuEquipRender';

const RULES = 2774;
const HELD = 800;
const SCALE = 3.2;
const SHORT = 49;
/**
 * Indexes into the price list and at the same time the endings of the skin parts, such as
 * grp_cost0 and txt_cost1.
 */
const COSTS = [0, 1];
/** They stand on paper. */
const LINK = 0x8c2018;

/** What the pet wears, what lies in the bag for it, and how far its positions are strengthened. */
export class ChongWuEquipPanel extends skinned(UIBase, 'ChongWuEquipPanelSkin') {
    /**
     * Stays set while a bag piece is chosen, so the strengthening area keeps showing this
     * position.
     */
    private position = PET_POSITIONS[0] ?? 0;
    /** Whether the buttons are about the position; a tap into the bag turns them away from it. */
    private isAtPosition = true;
    private piece: ChongWuEquipItem | null = null;
    private readonly figure = new NpcFigure();

    /** The worn piece that the buttons are about. */
    private get worn(): EquipGridData | null {
        // Empty positions, and cells without a unique id, give null; the buttons need no further
        // check.
        const cell = this.isAtPosition ? gd.chongWuEquip.equipInfo[this.position] : undefined;
        return cell instanceof EquipGridData && cell.lid ? cell : null;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_bag.itemRenderer = PetEquipRender;
        this.list_equip.itemRenderer = ChongWuEquipRender;
        this.hold(tipByHolding(this.list_bag, HELD));
        this.addHelp(this.btn_help, RULES);
        this.txt_skills.runs = Html.getHTML(Lang.get('技能效果预览'), LINK, true);
        this.txt_recycle.runs = Html.getHTML(Lang.get('装备回收'), LINK, true);
        this.addAutoEventListener(() => uim.show(UIType.ChongWuEquipSkillView), this.txt_skills);
        this.addAutoEventListener(() => uim.show(UIType.ChongWuEquipRecyclePop), this.txt_recycle);
        this.addAutoEventListener(this.identify, this.btn_identify);
        this.addAutoEventListener(this.reroll, this.btn_reroll);
        this.addAutoEventListener(this.wear, this.btn_wear);
        this.addAutoEventListener(this.takeOff, this.btn_off);
        this.addAutoEventListener(this.strengthen, this.btn_up);
        // The price is looked up at the tap, since it changes with the position and its row; a
        // slot without a price gives 0.
        for (const at of COSTS) moneyTipOn(this.part(Image, `img_cost${at}`), () => this.price[at]?.id ?? 0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.chongWuEquip);
        this.figure.init(this.grp_model, cm.chongWu[gd.chongWu.cfgId]?.model ?? 0, SCALE);
        this.showAll();
        ChongWuEquipModel.ins().send7();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged) this.redraw(this.showBag);
        // Strength depends on the bag too, because the colour of each price and the hint tell
        // whether the player can pay.
        if (id === Notif.bagChanged || id === Notif.petStrengthChanged) this.redraw(this.showStrength);
        if (id === Notif.petEquipChanged || id === Notif.petStrengthChanged) this.redraw(this.showPositions);
        // Takes over the new state of the chosen piece, so that the buttons redrawn below judge it
        // by its new configId. Without a chosen piece the result is ignored here.
        if (id === Notif.petEquipResult && data && this.piece) this.piece = data as ChongWuEquipItem;
        this.redraw(this.showButtons);
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private get price() {
        return readCost(strengtheningAt(this.position)[0]?.cost ?? '');
    }

    private showAll(): void {
        this.showBag();
        this.showPositions();
        this.showButtons();
        this.showStrength();
    }

    private showBag(): void {
        const pieces = gd.bag.petEquipList;
        const { piece } = this;
        // A piece that was worn, recycled or otherwise left the bag must not stay chosen. Unique
        // ids are Long objects, so they are compared with equals; === would compare identities.
        if (piece && !pieces.some(({ uniqueId }) => uniqueId.equals(piece.uniqueId))) this.piece = null;
        this.grp_empty.visible = !pieces.length;
        this.list_bag.items = pickerCells(pieces, ['rank', -1], one => ({
            appraisal: !cm.petEquip[one.configId]?.app,
            otherData: one.data,
            selected: this.piece?.uniqueId.equals(one.uniqueId) === true,
            clickCallback: () => this.choosePiece(one),
        }));
    }

    private showPositions(): void {
        this.list_equip.items = PET_POSITIONS.map(position =>
            petCell(position, position === this.position, () => this.choosePosition(position)),
        );
    }

    private choosePosition(position: number): void {
        // Clearing the piece hands the buttons back to the position; everything is redrawn because
        // the bag selection, the marked cell and the prices all change.
        Object.assign(this, { position, isAtPosition: true, piece: null });
        this.redraw(this.showAll);
    }

    private choosePiece(piece: ChongWuEquipItem): void {
        // A second tap on the same piece lets go of it. The buttons do not return to the position
        // by that; only a tap on a position does so.
        this.piece = this.piece?.uniqueId.equals(piece.uniqueId) ? null : piece;
        this.isAtPosition = false;
        this.redraw(this.showBag);
        this.redraw(this.showButtons);
    }

    private showButtons(): void {
        const isKnown = Boolean(cm.petEquip[this.piece?.configId ?? 0]?.app);
        this.btn_wear.visible = isKnown;
        this.btn_off.visible = !this.piece && this.worn !== null;
        // The remaining case: an unknown piece is chosen, or there is nothing to wear or take off.
        // With an empty position and no piece the button still shows, and its tap asks the player
        // to choose.
        this.btn_identify.visible = !this.btn_wear.visible && !this.btn_off.visible;
    }

    private showStrength(): void {
        const [row, next] = strengtheningAt(this.position);
        this.cur_attr.runs = Html.toEle(attributesIn(row?.attribute, NOW));
        this.txt_no.visible = !row?.attribute;
        this.next_attr.runs = Html.toEle(attributesIn(next?.attribute, NEXT));
        this.txt_mj.visible = !next?.attribute;
        this.grp_upgrade.visible = Boolean(row?.cost);
        for (const at of COSTS) {
            const price = this.price[at];
            const group = this.part(Group, `grp_cost${at}`);
            // Leaving the layout as well as hiding closes the gap when a row asks for only one
            // kind of goods.
            group.visible = group.includeInLayout = price !== undefined;
            if (!price) continue;
            this.part(Image, `img_cost${at}`).source = CommonUtils.getMoneyIcon(price.id);
            const label = this.part(Label, `txt_cost${at}`);
            label.text = Html.numToWan(price.count);
            // Compares what is held with the full price, so holding exactly enough already counts
            // as good.
            label.color = getCol(gd.bag.getCount(price.id, true) >= price.count ? TextStyle.good : SHORT);
        }
        this.updateHint(this.btn_up, gd.chongWuEquip.getStrengthenHintByPos(row?.pos ?? 0));
    }

    private identify(): void {
        if (this.piece) uim.show(UIType.ChongWuEquipJieDing, new UIData(this.piece));
        else ncm.err(Lang.get('请先选择装备'));
    }

    private reroll(): void {
        const { worn } = this;
        // The worn piece goes first. It is a grid cell with other field names, so it is rebuilt in
        // the shape of a bag piece: itemId becomes configId and lid becomes uniqueId. Otherwise
        // the chosen bag piece is used.
        const piece = worn?.lid
            ? {
                  configId: worn.itemId,
                  uniqueId: worn.lid,
                  data: worn.data,
                  birthChartLevel: worn.birthChartLevel,
                  count: 1,
                  level: 0,
              }
            : this.piece;
        if (!piece) return ncm.err(Lang.get('请先选择装备'));
        const row = cm.petEquip[piece.configId];
        // Checked before the appraisal, so a piece that fails both tests is reported for its
        // quality.
        if (!row?.xiLianCost) return ncm.err(Lang.get('品质不足'));
        if (!row.app) return ncm.err(Lang.get('侠侣装备未鉴定，无法进行洗炼'));
        uim.show(UIType.ChongWuEquipXiLian, new UIData(piece));
    }

    private wear(): void {
        const { piece } = this;
        if (!piece) return ncm.err(Lang.get('请先选择装备'));
        // The position follows from the slot of the item, not from the position chosen before, so
        // a piece goes to its own place whichever cell was marked.
        const position = Logic.checkSubType(cm.item[piece.configId]?.[ITEM.slot] ?? 0);
        EquipModel.ins().send17(1, gd.player.uid, position, piece.uniqueId);
        this.choosePosition(position); // what is put on can be strengthened at once
    }

    private takeOff(): void {
        // Sends the position rather than the piece; worn is set only while the choice is at a
        // position, so the two belong together.
        if (this.worn) EquipModel.ins().send3(1, gd.player.uid, this.position);
        else ncm.err(Lang.get('请先选择装备'));
    }

    private strengthen(): void {
        // Requires a worn piece but does not compare the cost here; showStrength has already
        // coloured the prices. After a tap into the bag, the position has to be chosen again
        // first.
        if (this.worn) ChongWuEquipModel.ins().send1(this.position);
        else ncm.err(Lang.get('未穿戴装备'));
    }
}
