import type { Row } from '#core/tables/Row';
import { PopCommon } from '#ui/PopCommon';
import { ZhuanshuUp } from './ZhuanshuUp';

/** Makes a weapon that only its owner can use. A townsman may lend it his words for the title. */
export class ZhuanshuUpPop extends PopCommon {
    protected override readonly tabs = [{ title: '神兵合成', page: ZhuanshuUp }];

    override refr(): void {
        super.refr();
        const { little } = (this.opd.data ?? {}) as Partial<Row<'npc'>>;
        if (little) this.txt_title.text = little;
    }

    /** What it was opened with names a recipe, not a tab. */
    protected override chooseTab(): number {
        return 0;
    }
}
