import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { readCost } from '#core/text/lists';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';

/** What handling a soul costs, and what of it the player has. */
export class SoulCost extends skinned(Component, 'SoulCostSkin') {
    /** `needsMore`: a price that is held exactly shows as lacking. */
    show(cost: string, needsMore = false): void {
        const [price] = readCost(cost);
        this.visible = price !== undefined;
        if (!price) return;
        const held = gd.bag.getCount(price.id, true);
        const isEnough = needsMore ? held > price.count : held >= price.count;
        this.img_cost.source = CommonUtils.getMoneyIcon(price.id);
        this.txt_cost.runs = Html.getHTML(
            `${held}/${Html.numToWan(price.count)}`,
            isEnough ? Html.New101 : Html.New106,
        );
    }
}
