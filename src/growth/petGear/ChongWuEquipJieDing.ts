/*
 * Shows an unknown piece with its price, asks for the appraisal and then shows the attributes and
 * skill that came out. isKnown separates the two phases: refr starts the first one, showResult
 * enters the second, and price follows the flag.
 */
import { atRate } from '#core/attributes/maps';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { ChongWuEquipItem } from '#core/contracts/messages';
import { Html } from '#core/Html';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ChongWuEquipModel } from '#net/messages/groups/ChongWuEquipModel';
import { NEXT, NOW } from '../shared/attributes';
import { PieceKey, pieceValue } from './ChongWuEquipData';
import { PieceWindow } from './PieceWindow';
import { skillText } from './skillText';

/**
 * Rates are stored in ten-thousandths, so 9100 scales the attributes by 0.91.
 */
const WHOLE = 10_000;

/** Finds out what a piece for the pet can do. */
export class ChongWuEquipJieDing extends skinned(PieceWindow, 'ChongWuEquipJieDingSkin') {
    private isKnown = false;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => {
            if (this.piece) ChongWuEquipModel.ins().send3(this.piece.uniqueId);
        }, this.btn_identify);
    }

    override refr(): void {
        super.refr();
        const row = cm.petEquip[this.piece?.configId ?? 0];
        this.showPiece(this.piece?.configId ?? 0);
        this.txt_name.text = row?.name ?? '';
        this.txt_name.color = getCol(NEXT);
        this.grp_unknown.visible = this.grp_upgrade.visible = true;
        this.grp_known.visible = false;
        // Must be reset before showPrice: left over from an earlier piece, it would let price
        // return undefined and hide the cost of this one.
        this.isKnown = false;
        this.showPrice();
    }

    protected price(): string | undefined {
        return this.isKnown ? undefined : cm.petEquip[this.piece?.configId ?? 0]?.cost;
    }

    protected showResult(piece: ChongWuEquipItem): void {
        const row = cm.petEquip[piece.configId];
        const rate = pieceValue(piece.data, PieceKey.rate) / WHOLE;
        this.grp_unknown.visible = this.grp_upgrade.visible = false;
        this.grp_known.visible = true;
        this.isKnown = true;
        // Drawn again from the result, because the appraised piece can carry another configId than
        // the unknown one.
        this.showPiece(piece.configId);
        this.txt_attr.runs = Html.toEle(
            CommonUtils.getAttrByDisplay3(atRate(row?.attribute ?? '', rate), true, getCol(NOW), getCol(NEXT)),
        );
        // A piece without a skill entry yields 0 here; the optional reads below allow for a skill
        // that has no text.
        const skill = skillText(pieceValue(piece.data, PieceKey.skill));
        this.txt_skill.runs = Html.toEle(skill?.[0]);
        this.txt_skill1.runs = Html.toEle(skill?.[1]);
    }
}
