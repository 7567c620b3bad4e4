/*
 * Draws one elixir of the tempering window and turns taps on its two buttons into pending points.
 * What it shows is the sum of the points already spread and those still pending, both read from
 * gd.cuitiData; the cell keeps no count of its own. A tap changes only that shared state, whose
 * notification makes the window redraw its list.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { StringUtil } from '#core/StringUtil';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readAmounts } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const PENDING = TextStyle.good;
const PLAIN = 1;
const CAREERS = 3;
/** Elixirs that fill no more than one row stand taller. */
const [COLUMNS, TALL, SHORT, LARGER] = [3, 368, 180, 1.8];
/** What the elixirs strengthen, in their order. */
const PICTURES = ['shield', 'swords', 'armour', 'yinyang', 'heart', 'flame', 'lotus', 'potion', 'cauldron'];

/** What so many points of an elixir bring; some attributes are shares. */
function elixirValue({ attribute, proportion }: Row<'cuitiPoint'>, points: number): string {
    const parts = attribute.split('&');
    // Three parts stand for the three careers, which count from 1, so career 2 takes parts[1].
    // With any other number of parts the first one serves everybody.
    const own = parts.length === CAREERS ? parts[gd.player.career - 1] : parts[0];
    const [first] = readAmounts(own ?? '');
    if (!first) return '';
    const value = StringUtil.floatMul(points * first.count, proportion);
    // An attribute without a score row counts as plain. Others are kept in hundredths of a
    // percent: 3 points of 10 each at a proportion of 0.1 make 3, shown as 0.03%.
    const isPlain = (cm.attribute_score[first.id]?.type ?? PLAIN) === PLAIN;
    return isPlain ? String(value) : `${StringUtil.floatDiv(value, 100)}%`;
}

/** An elixir whose points the player spreads. */
export class CuitMedicCell extends skinned(ItemRendererBase<Row<'cuitiPoint'>>, 'cuitMedicCellSkin') {
    protected override toInitUIInfo(): void {
        this.btn_add.onTap(() => this.change(1));
        this.btn_minus.onTap(() => this.change(-1));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const spread = gd.cuitiData.getDanyaoByType(data.type)?.count ?? 0;
        const pending = gd.cuitiData.getChooseDanyaoOne(data.type);
        // The height depends on how many elixirs share this one's group, not on the cell itself,
        // so all cells of a list agree.
        const isTall = Object.values(cm.cuitiPoint).filter(({ type2 }) => type2 === data.type2).length <= COLUMNS;
        this.height = isTall ? TALL : SHORT;
        this.grp_art.scaleX = this.grp_art.scaleY = isTall ? LARGER : 1;
        // Types count from 1 and the pictures repeat after the ninth: type 10 gets the first one
        // again.
        this.img_art.source = `art_${PICTURES[(data.type - 1) % PICTURES.length]}`;
        this.txt_name.text = data.name;
        this.txt_value.text = `+${elixirValue(data, spread + pending)}`;
        this.txt_count.runs = Html.toEle(spread + (pending ? Html.str(` (+${pending})`, getCol(PENDING)) : ''));
        // Pending points count towards the maximum, but only they can be taken back here.
        this.btn_add.visible = spread + pending < data.max;
        this.btn_minus.visible = pending > 0;
    }

    private change(sign: number): void {
        const { data } = this;
        if (!data) return;
        // setChooseDanyao would silently do nothing without free points, so the player is told
        // here. A step that is merely too large passes and is cut down there: a step of 5 with 2
        // points free gives at most 2.
        if (sign > 0 && gd.cuitiData.getTmpOnlyCount() <= 0) return ncm.err(Lang.get('可用点数不足'));
        gd.cuitiData.setChooseDanyao(data.type, sign * gd.cuitiData.choseChangePoint, data.max);
    }
}
