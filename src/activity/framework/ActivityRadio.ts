/*
 * A tab button that carries its activity's row and reports the row's id as its value to the radio
 * group. Its red dot starts hidden; the window that owns the button switches it.
 */
import { gd } from '#core/gd';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { Image } from '#kit/Image';
import { RadioButton } from '#kit/RadioButton';
import type { RadioGroup } from '#kit/RadioGroup';

const [USUAL, CHOSEN] = ['btn_bronze_s', 'btn_red_s'];
const SIZE = { width: 120, height: 44 };
const FUNDS: readonly number[] = [1002, 100201];
const CREAM = 0xfff3c4;

/** The button of an activity in the column beside its page. */
export class ActivityRadio extends RadioButton {
    /** The red dot. */
    readonly hint = this.addChild(new Image('actbtn_hint'));

    constructor(
        readonly row: Row<'activitys'>,
        group: RadioGroup,
    ) {
        super(row.name, row.btnSkin || USUAL);
        // A row with a skin of its own keeps whatever chosen look RadioButton gives it; the red
        // one pairs only with the usual skin.
        if (!row.btnSkin) this.onSource = CHOSEN;
        Object.assign(this, SIZE, { group, value: row.id });
        Object.assign(this.caption, { size: 18, color: CREAM, stroke: 2, left: 4, right: 4 });
        Object.assign(this.hint, { right: 0, top: -2, visible: false, includeInLayout: true });
        // A fund loses its icon once bought; other show types keep theirs.
        const isBought = FUNDS.includes(row.showType) && gd.activity.checkIsTouZi(row.id);
        if (row.iconName && !isBought)
            this.addChild(Object.assign(new Image(ResUrl.url(row.iconName, ResKind.activity)), { x: -5, y: -5 }));
    }
}
