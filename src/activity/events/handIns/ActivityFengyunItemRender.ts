import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { ITEM } from '#core/tables/item';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

const EQUIPMENT = 2;
/** Text styles of a reward's count, and of what is there or lacks. */
const [REWARD, ENOUGH, SHORT] = ['43', '50', '49'];
const [FIRST, DOUBLED] = ['bg_fybs_5', 'item_yichuan_1'];

/** A reward, by its marks, or something that is needed. */
export interface FengyunItem extends GridData {
    param?: { isFirst?: boolean; isRecv?: boolean; isFanbei?: boolean };
    /** Counts what the player has; otherwise `hasCount` says it. */
    isBag?: boolean;
    width?: number;
    height?: number;
}

/** An item with a line below it: how many there are of a reward, or how many of those needed the player has. */
export class ActivityFengyunItemRender extends BagEquipRender {
    protected override readonly shape = { size: [60, 84] } as const;
    readonly txt_count = new Label();
    private readonly img_mark = new Image(FIRST);
    private readonly img_recv = new Image('com_txt_ylq');

    override createChildren(): void {
        super.createChildren();
        const { txt_count, img_mark, img_recv } = this;
        Object.assign(txt_count, { style: REWARD, align: 'right', wrap: false, width: 58, y: 62 });
        Object.assign(img_mark, { x: -2, y: -2, visible: false });
        Object.assign(img_recv, { x: 30, y: 30, anchorX: 0.5, anchorY: 0.5, visible: false, touchEnabled: false });
        for (const part of [txt_count, img_mark, img_recv]) this.addChild(part);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const data = this.data as FengyunItem | null;
        this.hideParts('count');
        const { isFirst = false, isRecv = false, isFanbei = false } = data?.param ?? {};
        this.img_mark.source = isFanbei ? DOUBLED : FIRST;
        this.img_mark.visible = isFirst;
        this.img_recv.visible = isRecv;
        this.txt_count.text = '';
        if (!data) return;
        const { width, height } = data;
        Object.assign(this.bgImg, { horizontalCenter: Number.NaN, verticalCenter: Number.NaN, x: 0, y: 0 });
        Object.assign(this.bgImg, width && { width }, height && { height });
        if (data.param) return this.showCount(REWARD, data.count > 1 ? Html.numToWan3(data.count) : '');
        const owned = data.isBag ? ownedOf(data) : (data.hasCount ?? 0);
        const style = owned >= data.count ? ENOUGH : SHORT;
        this.showCount(style, `${Html.numToWan3(owned)}/${Html.numToWan3(data.count)}`);
    }

    private showCount(style: string, text: string | number): void {
        Object.assign(this.txt_count, { style, text });
    }
}

/** In the bag, and worn. */
function ownedOf({ itemId, config }: GridData): number {
    const held = gd.bag.getCount(itemId, true);
    if (config?.[ITEM.kind] !== EQUIPMENT) return held;
    const worn = gd.player.equipInfo[config[ITEM.slot]]?.itemId;
    const twin = config[ITEM.boundTwin];
    return held + Number(worn === itemId) + Number(Boolean(twin) && twin !== itemId && worn === twin);
}
