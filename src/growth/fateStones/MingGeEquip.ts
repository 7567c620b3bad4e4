/*
 * Shows the eight slots of the chart beside the stones of the bag, and lets the player pick one of
 * either to read about it, wear it or take it off. The pick lives in slot and stone, of which at
 * most one is set, since each tap resets the other. Opening the window and the notifications in
 * CHART both lead to showAll, which ends in showChosen. Wearing and taking off only send a
 * request; the chart is drawn anew once gd.mingge reports the change.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { BirthchartModel } from '#net/messages/groups/BirthchartModel';
import { hasWindow } from '#ui/hasWindow';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { attributesIn, itemAttributes, NEXT } from '../shared/attributes';
import { type StoneCell, stoneCells, useOf } from './stones';

/**
 * Counted from 1, as in the names of the skin's parts. 0 stays free, because the field slot uses
 * it for "no slot chosen".
 */
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8];
const WORN = 2;
const RULES = 2843;
/**
 * The same use as EXPERIENCE in MingGeData: these stones only raise others, so the two numbers
 * must stay equal.
 */
const UNWEARABLE = 612;
const CHART: readonly number[] = [
    Notif.wornFateStonesChanged,
    Notif.fateStoneStrengthened,
    Notif.heavenRoadChanged,
    Notif.levelChanged,
    Notif.bagChanged,
];

/** The chart of fate: stones are put into its eight stars by hand. */
export class MingGeEquip extends skinned(UIBase, 'MingGeEquipSkin') {
    /** A star of the chart, or a stone of the bag. */
    private slot = 0;
    private stone: StoneCell | null = null;

    override myCreated(): void {
        super.myCreated();
        for (const slot of SLOTS) this.addAutoEventListener(() => this.chooseSlot(slot), this.part(Group, `g${slot}`));
        this.hold(
            this.list_item.onItemTap(cell => {
                this.slot = 0;
                // A cell without a lid counts as empty, and a tap on it clears the choice.
                this.stone = (cell as StoneCell).lid ? (cell as StoneCell) : null;
                this.showChosen();
            }),
        );
        this.addAutoEventListener(this.change, this.btn_wear);
        this.addAutoEventListener(() => uim.show(UIType.MingGeHuiShou), this.btn_recycle);
        this.addAutoEventListener(() => uim.show(UIType.MingGeQiangHuaPanel, new UIData()), this.btn_up);
        this.addAutoEventListener(() => uim.show(UIType.TongTianLuPop, new UIData()), this.btn_open);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.mingge, gd.bag, gd.tongtianroad, gd.player);
        this.btn_open.visible = this.btn_open.includeInLayout = hasWindow(UIType.TongTianLuPop);
        // showAll below draws what is known so far; the answer arrives as wornFateStonesChanged
        // and draws the chart again.
        BirthchartModel.ins().send12();
        this.showAll();
    }

    override update(id: number): void {
        if (CHART.includes(id)) this.redraw(this.showAll);
    }

    override hide(): void {
        // The strengthening window can be opened from here, so it is closed together with the
        // chart.
        uim.hide(UIType.MingGeQiangHuaPanel);
        super.hide();
    }

    /** The slot that a stone would go into; 0 or less: none, and the player knows why. */
    findCanPutOnPos({ itemId }: { itemId: number }): number {
        const use = useOf(itemId);
        const refuse = (why: string, answer: number): number => {
            ncm.err(Lang.get(why));
            return answer;
        };
        if (use === UNWEARABLE) return refuse('不可穿戴！', -1);
        const open = Object.values(cm.liemingcankong).filter(({ condition }) => Logic.checkCondition(condition));
        // A use can be worn only once among the open slots. This is checked before looking for
        // room, so a second stone of the same use is refused even when a slot is free.
        if (open.some(({ id }) => useOf(gd.mingge.getEquip(id)?.itemId ?? 0) === use))
            return refuse('该槽位已穿戴，请先脱下！', 0);
        // Takes the first open slot without a stone, in the order of the table: with 1 and 2
        // filled and 3 open, the answer is 3.
        return open.find(({ id }) => !gd.mingge.getEquip(id))?.id ?? refuse('槽位已满， 请先脱下！', -1);
    }

    private showAll(): void {
        for (const slot of SLOTS) this.showSlot(slot);
        this.list_item.items = stoneCells();
        const { lid } = this.stone ?? {};
        // The chosen stone may have left the bag, for instance because it is now worn. It is
        // dropped before showChosen runs, or the button would go on to send a lid that is no
        // longer there.
        if (lid && !gd.bag.MingGeEquipList.some(({ uniqueId }) => uniqueId.equals(lid))) this.stone = null;
        this.updateHint(this.btn_up, gd.mingge.mingGeUpRed);
        this.showChosen();
    }

    private showSlot(slot: number): void {
        const { mingge } = gd;
        const stone = mingge.getEquip(slot);
        const condition = cm.liemingcankong[slot]?.condition;
        // A slot without a row or without a condition counts as open.
        const isLocked = Boolean(condition) && !Logic.checkCondition(condition);
        const cell = this.part(BagEquipRender, `e_${slot}`);
        // This writes into the stone that gd.mingge holds, not into a copy.
        cell.data = stone ? Object.assign(stone, { from: WORN }) : null;
        cell.visible = !isLocked && stone !== undefined;
        this.part(Label, `text_level${slot}`).text = stone ? `Lv${stone.birthChartLevel}` : '';
        // An empty slot passes undefined and is marked when the bag has a stone of a use that no
        // slot has. A filled one is marked only for a higher rank of its own use.
        this.part(Image, `red${slot}`).visible = !isLocked && mingge.getCurListCanDress(stone?.config);
        this.part(Image, `lock_${slot}`).visible = isLocked;
        this.part(Label, `text_codition${slot}`).text = isLocked
            ? (Logic.getConditionRow(condition ?? '')?.name ?? '')
            : '';
    }

    private chooseSlot(slot: number): void {
        const condition = cm.liemingcankong[slot]?.condition;
        // A locked slot returns before anything is set, so the earlier choice stays.
        if (condition && !Logic.checkCondition(condition, true)) return;
        this.slot = slot;
        this.stone = null;
        this.showChosen();
    }

    /** What the chosen stone is, and what can be done with it. */
    private showChosen(): void {
        for (const slot of SLOTS) this.part(Image, `select${slot}`).visible = slot === this.slot;
        const worn = this.slot ? gd.mingge.getEquip(this.slot) : undefined;
        // For an empty slot both are missing, as chooseSlot has cleared the stone; txt_none then
        // takes the place of the details.
        const stone = worn ?? this.stone;
        const row = cm.item[stone?.itemId ?? 0];
        this.grp_stone.visible = row !== undefined;
        this.txt_none.visible = !row;
        if (!stone || !row) return;
        const level = gd.mingge.rowOf(stone);
        this.txt_name.text = String(level?.name ?? row[ITEM.name]);
        this.txt_name.color = getCol(Number(row[ITEM.nameStyle]));
        // The level's own showbuff goes first, then the attributes of the level. A stone without a
        // row for its level falls back on those of its item.
        this.txt_attr.runs = Html.toEle(
            level?.showbuff || (level ? attributesIn(level.showAttr, NEXT) : itemAttributes(row, NEXT)),
        );
        this.btn_wear.label = Lang.get(worn ? '卸下' : '佩戴');
    }

    private change(): void {
        // A chosen slot means taking off, for which its number is enough.
        if (this.slot) return BirthchartModel.ins().send15(this.slot);
        if (!this.stone?.lid) return;
        const slot = this.findCanPutOnPos(this.stone);
        // For 0 and -1 the player has already been told the reason, so nothing more happens.
        if (slot > 0) BirthchartModel.ins().send14(slot, this.stone.lid);
    }
}
