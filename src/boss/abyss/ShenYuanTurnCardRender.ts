import type { ItemGridData } from '#core/grids/ItemGridData';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { removeTweens } from '#platform/tween';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Nothing in it: it lies on its face. */
export interface Card {
    itemData?: ItemGridData;
    itemName?: string;
    playerName?: string;
    isOpen?: boolean;
    isMy?: boolean;
    config?: Row<'shenyuanfanpai'>;
}

const HALF_TURN = 150;
const RARE = 1;

/** A card of the abyss. */
export class ShenYuanTurnCardRender extends skinned(ItemRendererBase<Card>, 'ShenYuanTurnCardRenderSkin') {
    /** Turns it once; `done`: its other side is to be shown. */
    flip(done: () => void): void {
        const { grp_card } = this;
        removeTweens(grp_card);
        this.tween(grp_card).to({ scaleX: 0 }, HALF_TURN).to({ scaleX: 1 }, HALF_TURN).call(done);
    }

    protected override toInitDataBase(): void {
        const { itemData, itemName, playerName = '', isMy = false, isOpen = false, config } = this.data ?? {};
        this.item.visible = itemData !== undefined;
        this.item.data = itemData ?? null;
        this.txt_item.text = itemName ?? '';
        this.txt_player.text = playerName;
        this.img_my.visible = isMy;
        this.img_unknow.visible = !isOpen;
        this.img_bg.source = Number(config?.rare) === RARE ? 'bg_settlement_reward_4' : 'bg_settlement_reward_3';
    }
}
