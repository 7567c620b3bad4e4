/*
 * Adds a button to the crystals of the player that shows the attributes of the suit as a tip.
 */
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { tipOn } from '#ui/tips/hoverTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { GloryPop } from './GloryPop';
import { glorySuitTexts } from './glorySuit';
import { OwnPieces } from './SetOwner';

const SUIT_CONDITION = 43431;
const FROM_WINDOW = 3;

/** The player's glory crystals. */
export class RoleKingShenQiPop extends GloryPop {
    protected readonly owner = new OwnPieces(this);

    override myCreated(): void {
        super.myCreated();
        // The texts are made inside the callback, so each tip shows the values of that moment.
        this.hold(
            tipOn(this.btn_suit, ({ x, y }) =>
                TipsManager.Instance.showTips(TipKind.attributes, glorySuitTexts(), FROM_WINDOW, x, y, 1, 200),
            ),
        );
    }

    override refr(): void {
        super.refr();
        // Checked at each `refr`; a change of equipment alone redraws just the slots.
        this.btn_suit.visible = Logic.checkCondition(globalText(SUIT_CONDITION));
    }
}
