/*
 * Shows ten pieces on a ring with the details of the front one, and sends the request to raise it.
 * A tapped cell reaches `bringToFront` by a notification, the arrows call `turn`, and both move
 * all cells by the same number of steps. The cell that arrives in front reports itself by another
 * notification, and `clickEquip` makes it the selected one. `canClick` is false during a turn,
 * which holds off further turns and upgrades.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { careerPart } from '#ui/tips/careerPart';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT } from '../shared/attributes';
import { KingEquipCell, RING } from './KingEquipCell';

const RULES = 2679;
const [REACHED, IDLE] = [TextStyle.good, 40071];
const [FORTH, BACK] = [1, -1];

/** Equipment of kings: ten pieces on a ring, raised one by one. `data`: its type. */
export class KingEquipPanel extends skinned(UIBase, 'KingEquipSkin') {
    type = 1;
    private SelectEquip: KingEquipCell | null = null;
    private readonly effect = new UISceneEffectAnimation();

    /**
     * A cell's number in the skin is its starting place, not the place where it stands after a
     * turn.
     */
    private get cells(): KingEquipCell[] {
        return Array.from({ length: RING }, (_, at) => this.part(KingEquipCell, `cell_${at}`));
    }

    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_lang, RULES);
        // The icon and the open tips share one toggle, so a tap on the tips closes them.
        this.addAutoEventListener(() => this.showSuits(!this.gp_tips.visible), this.img_suit, this.gp_tips);
        this.addAutoEventListener(this.upgrade, this.btn_up);
        this.addAutoEventListener(() => this.turn(1, BACK), this.btn_left);
        this.addAutoEventListener(() => this.turn(1, FORTH), this.btn_right);
    }

    override refr(): void {
        super.refr();
        // Missing data, 0 and anything that isn't a number fall back to type 1.
        this.type = Number(this.opd.data) || 1;
        this.bindSubject(gd.kingEquipData, gd.bag);
        // Comes before the drawing below, which needs the cells' types and positions as well as
        // `SelectEquip`.
        this.initEquipList();
        this.img_suit.source = `icon_king_${this.type}`;
        EquipModel.ins().send63();
        this.showSuits(false);
        this.refreshAll();
        this.refreshModule();
    }

    override update(id: number, data?: unknown): void {
        // These two redraw levels and costs; the ring stays as it is turned.
        if (id === Notif.bagChanged || id === Notif.kingEquipChanged) this.redraw(this.refreshAll);
        else if (id === Notif.kingCellChosen) this.clickEquip(data as KingEquipCell);
        else if (id === Notif.kingCellMoved) this.bringToFront(data as KingEquipCell);
    }

    override closed(): void {
        super.closed();
        gd.kingEquipData.canClick = true; // it may have been closed while the ring turned
    }

    override dispose(): void {
        this.effect.dispose();
        super.dispose();
    }

    /** Each piece on its own place, the first one in front. */
    private initEquipList(): void {
        const { kingEquipData } = gd;
        const { start = 0 } = kingEquipData.getPosData[this.type] ?? {};
        const { cells } = this;
        // The places are read from the cells only while none are stored. After a turn the cells'
        // own coordinates no longer match their numbers, so a later opening uses the stored places
        // to put them back.
        if (!kingEquipData.posList.length) kingEquipData.posList = cells.map(({ x, y }) => ({ x, y }));
        cells.forEach((cell, at) => {
            const place = kingEquipData.posList[at];
            // Cell 7 of type 1 gets position 808 and place 7; the spread sets its x and y.
            Object.assign(cell, { equipPos: start + at, moduleType: this.type, initIndex: at, pos: at, ...place });
        });
        this.SelectEquip = cells[0] ?? null;
        kingEquipData.canClick = true;
    }

    private clickEquip(cell: KingEquipCell): void {
        this.showSuits(false);
        this.SelectEquip = cell;
        this.refreshSelectEquip();
    }

    private refreshAll(): void {
        for (const cell of this.cells) cell.draw();
        this.refreshSelectEquip();
    }

    private refreshSelectEquip(): void {
        const { type, SelectEquip } = this;
        if (!SelectEquip) return;
        const now = SelectEquip.cfg;
        // Null at the highest level: the upgrade group then gives way to the text for the maximum.
        const next = gd.kingEquipData.getPosCfgByType(type, SelectEquip.equipPos, true);
        this.txt_name.text = now ? `${now.name}  ${now.rank}${Lang.get('级')}` : '';
        this.txt_no.visible = !now?.attr;
        this.att1.runs = Html.toEle(attributesIn(now?.attr, NEXT));
        this.info_1.runs = Html.toEle(now?.attrText ?? '');
        this.att2.runs = Html.toEle(attributesIn(next?.attr, NEXT));
        this.info_2.runs = Html.toEle(next?.attrText ?? '');
        this.txt_max.visible = !next;
        this.grp_up.visible = next !== null;
        // The present row holds the price of the next step. At the end nothing is passed, even if
        // that row has a cost.
        this.addCost(this.gp_cost, next ? now?.cost : null);
        this.updateHint(this.btn_up, gd.kingEquipData.checkHintByPos(type, SelectEquip.equipPos));
    }

    private refreshModule(): void {
        // The look is found in three steps: the piece's row names a title, the title an effect,
        // and the effect a model. If a link is missing, the model is 0 or NaN and no effect is
        // started.
        const title = cm.title[this.SelectEquip?.cfg?.model ?? 0];
        const model = Number(cm.effect[title?.specially ?? 0]?.model);
        if (model) this.effect.init1(this.gp_module, model);
    }

    private showSuits(isOn: boolean): void {
        this.gp_tips.visible = isOn;
        // Pieces still at rank 0, or without a row, get the idle colour.
        const names = this.cells.map(({ cfg }) => Html.str(cfg?.name ?? '', getCol(cfg?.rank ? REACHED : IDLE)));
        const suits = gd.kingEquipData.getSuitLvByType(this.type).map(({ suit, hasnum }) => {
            const { param, name, rank, desc } = suit;
            // With 4 of 6 pieces the count reads (4/6) in the colour for bad; from 6 on it turns
            // good and the suit is marked as active.
            const isActive = hasnum >= param;
            const count = Html.str(`(${hasnum}/${param})`, getCol(isActive ? REACHED : TextStyle.bad));
            const state = isActive ? Html.str(`  ${Lang.get('已激活')}`, getCol(REACHED)) : '';
            return `${count}${Lang.get('件')}${name}${Lang.get('达到Lv.')}${rank}${state}<br>${careerPart(desc, gd.player.career)}`;
        });
        this.txt_suits.runs = Html.toEle([names.join('  '), ...suits].join('<br><br>'));
    }

    private upgrade(): void {
        const { SelectEquip } = this;
        this.showSuits(false);
        // Until a turn ends, `SelectEquip` is still the piece that was in front before, so an
        // upgrade now would raise the wrong one. The request names the level to reach: a piece of
        // level 3 asks for 4.
        if (SelectEquip && gd.kingEquipData.canClick)
            EquipModel.ins().send61(SelectEquip.equipPos, SelectEquip.level + 1);
    }

    /** The shorter way round. */
    private bringToFront({ pos }: KingEquipCell): void {
        // From place 3 it is three steps back, from place 7 three steps forth, as 7 + 3 = 10 is
        // place 0 again. Place 5 is equally far both ways and goes back.
        const isNear = pos <= RING / 2;
        // `canClick` isn't tested here: the tapped cell has already set it to false before it sent
        // the notification.
        for (const cell of this.cells) cell.step(isNear ? pos : RING - pos, isNear ? BACK : FORTH);
    }

    private turn(steps: number, direction: number): void {
        this.showSuits(false);
        if (!gd.kingEquipData.canClick) return;
        // Set before the cells start; each sets it to true again when its own movement ends. All
        // take the same number of steps, so they finish together.
        gd.kingEquipData.canClick = false;
        for (const cell of this.cells) cell.step(steps, direction);
    }
}
