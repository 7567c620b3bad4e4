/*
 * Fills a list cell from a row of the stronger table with a title, a rich-text description, star
 * icons and a button. The link is a list of numbers split by "|", read when the button is tapped;
 * without a link the button is hidden.
 */
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** What a recommendation's button does: the first number of its link. */
const GO = { window: 1, teleport: 6 };

/** A recommendation, how much it brings, and the way to it. */
export class DailyStrongerRender extends skinned(ItemRendererBase<Row<'stronger'>>, 'DailyStrongerRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_go.onTap(() => this.go());
    }

    protected override toInitDataBase(): void {
        const { name = '', desc = '', star = 0, link = '' } = this.data ?? {};
        this.txt_title.text = name;
        this.txt_desc.runs = Html.toEle(desc);
        this.btn_go.visible = link !== '';
        // Cleared first, so that a cell given another row doesn't add its stars to the old ones.
        this.list_star.removeChildren();
        for (let i = 0; i < star; i++) this.list_star.addChild(new Image('icon_bq_1'));
    }

    private go(): void {
        // "1|20|3" gives kind 1, target 20 and args [3], so window 20 opens with 3 in its data. An
        // empty link becomes the number 0, which matches neither kind.
        const [kind, target = 0, ...args] = (this.data?.link ?? '').split('|').map(Number);
        if (kind === GO.window) uim.show(target, new UIData(null, ...args));
        else if (kind === GO.teleport) Logic.deliverToFindNpc(target, true);
    }
}
