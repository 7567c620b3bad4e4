import { FilterUtil } from '#core/FilterUtil';
import type { GridData } from '#core/grids/GridData';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { EquipItemRender } from '#ui/slots/EquipItemRender';

/** An empty position may show what belongs there. */
export interface SetCell extends GridData {
    wentaowulueCfg?: Row<'item'> | undefined;
}

/** A position of a set; while it is empty, the piece for it is seen in grey. */
export class LookEquipItemRender extends EquipItemRender {
    private readonly glow = Object.assign(new UISceneEffectAnimation(), { x: 30, y: 30 });
    private isGrey = false;

    protected override dataChanged(): void {
        super.dataChanged();
        const row = (this.data as SetCell | null)?.wentaowulueCfg;
        this.glow.dispose();
        if (Boolean(row) !== this.isGrey)
            for (const part of [this.upItem, this.effGroup2]) part.filters = row ? [FilterUtil.FILTER_GRAY] : null;
        this.isGrey = Boolean(row);
        if (!row) return;
        this.hideParts('bgImg0');
        if (row[ITEM.iconEffect]) this.glow.init(this.effGroup2, row[ITEM.iconEffect]);
        else this.picture('icon', ResUrl.url(row[ITEM.icon], ResKind.item));
    }
}
