/*
 * Draws one title with the dice of its face, the king who holds it or a note that it is vacant,
 * and a link to the dice master for the player's own title. The row comes from the list, while the
 * king is looked up in gd.shaizi whenever the cell is filled.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { travelFrom } from '#ui/travelFrom';

const ABOUT = 2816;
const DICE_MASTER = 43237;
const [VACANT, TAKEN] = [TextStyle.bad, TextStyle.good];

/**
 * Face 4 gives zhizunshaiwang_json.zzsw4; 0 and undefined give an empty source.
 */
export const faceOf = (face: number | undefined): string => (face ? `zhizunshaiwang_json.zzsw${face}` : '');
export const goToDiceMaster = (from: Control): boolean => travelFrom(from, globalNumber(DICE_MASTER));

/** The title of a face's king, and who bears it. */
export class ZhiZunShaiWangPanelRender extends skinned(
    ItemRendererBase<Row<'title'>>,
    'ZhiZunShaiWangPanelRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.txt4.onTap(() => goToDiceMaster(this));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        // The row's index doubles as the face: index 6 belongs to the king whose successNumber
        // starts with 6.
        const face = this.data.index;
        this.txt1.text = this.data.name;
        for (const die of [this.img1, this.img2, this.img3]) die.source = faceOf(face);
        this.txt2.runs = Html.toEle(cm.lang[ABOUT] ?? '');
        const king = gd.shaizi.cfgData?.supremeDiceBeanList.find(one => one?.successNumber[0] === face);
        this.txt3.style = king ? TAKEN : VACANT;
        this.txt3.text = king?.name ?? Lang.get('虚位以待');
        // Comparing with true turns the undefined of a vacant title into false.
        this.txt4.visible = king?.uid.equals(gd.player.uid) === true;
        this.txt3.verticalCenter = this.txt4.visible ? -14 : 0;
    }
}
