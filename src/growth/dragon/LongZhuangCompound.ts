import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { BagPopCompound } from '../synthesis/BagPopCompound';
import { CompoundBtnDetailedRender } from '../synthesis/CompoundBtnDetailedRender';
import { CompoundRender } from '../synthesis/CompoundRender';
import { OUTFIT } from './LongZhuangData';

type Recipe = Row<'compound'>;

/** A recipe for a better gem; a red dot tells that its materials are there. */
class lzCompoundRender extends CompoundRender {
    override checkHint({ itemid1 }: Recipe): boolean {
        return gd.longzhuangdata.checkItem(itemid1);
    }
}

/** A kind of gems with all its recipes. */
class lzCompoundBtnRender extends CompoundBtnDetailedRender {
    override getListRender(): RendererClass {
        return lzCompoundRender;
    }

    override getThreedArr(): Recipe[] {
        return [...(this.data?.info ?? [])];
    }
}

/** Makes better gems of several simple ones; `data`: the kind of outfit that they are for. */
export class LongZhuangCompound extends BagPopCompound {
    override getSecondRender(): RendererClass {
        return lzCompoundBtnRender;
    }

    /** The recipes for one outfit are a single kind. */
    override updateList(): void {
        const wanted = gd.longzhuangdata.offsetCompoundType(Number(this.opd.data || OUTFIT.war));
        const found = Object.entries(cm.compound).find(([, groups]) => Object.values(groups)[0]?.[0]?.type === wanted);
        const [key, groups] = found ?? [];
        const first = Object.values(groups ?? {})[0]?.[0];
        this.types.items =
            groups && first ? [{ type: Number(key), arrInfo: groups, redshow: this.canMake(first) }] : [];
        this.typeIndex = 0;
        this.types.selectedIndex = 0;
    }

    protected override isListed(): boolean {
        return true;
    }

    protected override canMake({ itemid1 }: Recipe): boolean {
        return gd.longzhuangdata.checkItem(itemid1);
    }
}
