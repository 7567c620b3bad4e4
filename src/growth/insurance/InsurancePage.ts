/*
 * Lists the pieces of one source whose insured state fits the subclass, and shows the tapped one
 * with its terms. The `render` slot is the only store of the choice: `choose` fills it,
 * `clearRenderInfo` empties it, and `chosenLid` reads it for the subclass's button. Subclasses
 * supply the state to filter by, the texts, the outcome and, through `termsOf`, the cost taken
 * from a row of the cover table. When the notification of the outcome arrives, the list is built
 * anew and the clip is shown.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import type { RadioGroup } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import type { Long } from '#net/messages/Long';
import type { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { showOutcome } from '../shared/outcome';
import { PieceCell } from '../shared/PieceCell';
import { piecesIn } from '../shared/pieces';

const RULES = 2605;

/**
 * Parts that the skin of each subclass has to contain. This class is abstract and names no skin,
 * so it states its needs here.
 */
interface Parts {
    rg_source: RadioGroup;
    list_item: List<unknown>;
    txt_empty: Label;
    render: BagEquipRender;
    txt_desc: Label;
    btn_help: Button;
    gp_cost: Group;
}

/** What insuring a piece and giving its insurance up have in common: pieces to choose from, and the terms. */
export abstract class InsurancePage extends needs<Parts>()(UIBase) {
    /** Whether the pieces that are listed are insured. */
    protected abstract readonly isInsured: boolean;
    /** The text that tells what happens. */
    protected abstract readonly about: number;
    /** What is shown once, and the notification that it follows. */
    protected abstract readonly outcome: readonly [notification: number, clip: string];

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = PieceCell;
        this.hold(this.rg_source.onChange(() => this.updateRadioInfo()));
        this.hold(this.list_item.onItemTap(piece => this.choose(piece as BagEquipGridData)));
        // Tapping the filled slot takes the choice back.
        this.addAutoEventListener(() => this.clearRenderInfo(), this.render);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.insure);
        this.updateRadioInfo();
        this.txt_desc.runs = Html.toEle(Lang.getId(this.about));
    }

    override update(id: number): void {
        const [notification, clip] = this.outcome;
        // The two subclasses wait for different notifications, so the result of one doesn't set
        // off the clip of the other.
        if (id !== notification) return;
        this.updateRadioInfo();
        showOutcome(this, clip, 380, 80, false);
    }

    /** The id of the piece that is chosen. */
    protected get chosenLid(): Long | null {
        return this.render.data?.lid ?? null;
    }

    /** Lists the pieces of the chosen source. */
    updateRadioInfo(): void {
        const { insureEquip } = gd.insure;
        // Radio values start at 1 and sources at 0. A piece is listed only if its item has a row
        // in the cover table; a lid that is absent from `insureEquip` counts as not insured.
        const pieces = piecesIn(
            Number(this.rg_source.selectedValue) - 1,
            ({ itemId, lid }) => cm.cover[itemId] !== undefined && Boolean(insureEquip[String(lid)]) === this.isInsured,
        );
        this.list_item.items = pieces;
        this.txt_empty.visible = !pieces.length;
        // The chosen piece may not be in the new list, so the choice goes with the old one.
        this.clearRenderInfo();
    }

    protected abstract termsOf(row: Row<'cover'>): UseConsumptionOb;

    private choose({ itemId, lid }: BagEquipGridData): void {
        // The slot gets a grid object of its own, with a count of 1, but the lid of the tapped
        // piece, which the request needs.
        this.render.data = GridFactory.createItemGridVo(itemId, lid, 1);
        const row = cm.cover[itemId];
        this.addUseConsumption1(row ? this.termsOf(row) : null, this.gp_cost);
    }

    private clearRenderInfo(): void {
        this.render.data = null;
        this.clearUseConsumption();
        this.list_item.selectedIndex = -1;
    }
}
