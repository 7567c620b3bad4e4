import { GridFactory } from '#core/GridFactory';
import type { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { Long } from '#net/messages/Long';
import type { Truth } from './JiuzizhenyanItemRender';
import { type SetList, SetPop } from './SetPop';

/** How far each truth has come; `null`: nobody knows yet. */
type Truths = NonNullable<typeof gd.jiuzizhenyan.jiuzizhenyanInfo> | null;

const TRUTHS = { tianMing: 1640001, kuangBao: 1640002, shouHu: 1640003 };

/** The nine words of the mantra, and the three truths that they hold. */
export abstract class MantraPop extends skinned(SetPop, 'RoleJiuzizhenyanPopSkin') {
    protected override lists(): readonly SetList[] {
        return [
            [this.list_item1, [920, 921, 922]],
            [this.list_item2, [923, 924, 925]],
            [this.list_item3, [926, 927, 928]],
        ];
    }

    /** Answers the first truth that is not activated. */
    protected showTruths(truths: Truths): Truth | undefined {
        const cells = Object.entries(TRUTHS).map(([name, itemId]): Truth => {
            const cell = GridFactory.createItemGridVo(itemId, Long.Zero, 1);
            return Object.assign(cell, { btnstate: truths?.[name as keyof typeof TRUTHS] ?? 0 });
        });
        this.list_render.items = cells;
        return cells.find(({ btnstate }) => !btnstate);
    }
}
