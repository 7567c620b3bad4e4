/*
 * Lets the player roll a skill for the window's piece and shows the outcome. The remembered
 * skillId steers both price and message: 0 means the first roll, anything else a later one.
 * Answers reach showResult() through the base window, which then redraws the price from the new
 * skillId.
 */
import { cm } from '#core/cm';
import type { ChongWuEquipItem } from '#core/contracts/messages';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { ChongWuEquipModel } from '#net/messages/groups/ChongWuEquipModel';
import { PieceKey, pieceValue } from './ChongWuEquipData';
import { PieceWindow } from './PieceWindow';
import { skillText } from './skillText';

/** What the first skill of a piece costs. */
const FIRST = 43113;

/** Rolls the skill of a piece: the new one takes the place of the old one at once. */
export class ChongWuEquipXiLian extends skinned(PieceWindow, 'ChongWuEquipXiLianSkin') {
    private skillId = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_cancel);
        this.addAutoEventListener(this.roll, this.btn_roll);
    }

    override refr(): void {
        // Cleared before super.refr(), which already draws a price, so that a skill of the piece
        // shown earlier cannot count for this one. The second showPrice() is needed because
        // showResult() may have set skillId in between.
        this.skillId = 0;
        super.refr();
        if (this.piece) this.showResult(this.piece);
        this.showPrice();
    }

    protected price(): string | undefined {
        // No row or no xiLianCost means no price at all, even for a first roll.
        const again = cm.petEquip[this.piece?.configId ?? 0]?.xiLianCost;
        return again && (this.skillId ? again : globalText(FIRST));
    }

    protected showResult(piece: ChongWuEquipItem): void {
        this.showPiece(piece.configId);
        const skillId = pieceValue(piece.data, PieceKey.skill);
        // An answer without a skill keeps the id known before.
        this.skillId = skillId || this.skillId;
        this.grp_none.visible = !skillId;
        this.grp_skill.visible = this.btn_cancel.visible = this.btn_cancel.includeInLayout = skillId > 0;
        const skill = skillText(skillId);
        this.txt_skill.runs = Html.toEle(skill?.[0]);
        this.txt_skill1.runs = Html.toEle(skill?.[1]);
    }

    private roll(): void {
        const { piece } = this;
        if (!piece) return;
        if (this.skillId) ChongWuEquipModel.ins().send4(piece.uniqueId);
        else ChongWuEquipModel.ins().send6(piece.uniqueId);
    }
}
