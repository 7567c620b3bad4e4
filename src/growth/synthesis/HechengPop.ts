import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { BagPopCompound } from './BagPopCompound';

/** Recipes of the fourth tab, which make one of several things. */
const RANDOM = 2002;

/** Makes one thing of others, and takes things apart. Its first arguments lead to a recipe: tab, kind, group and place. */
export class HechengPop extends PopCommon {
    protected override readonly tabs = [
        this.recipes('合成', 0),
        this.recipes('名品', 1),
        this.recipes('神装', 2),
        { title: '五行', page: 'CompoundRandomPanel', data: () => new UIData(RANDOM) },
        this.recipes('装备', 4),
    ];
    /** The page that opens first goes where the window was sent. */
    private isFirst = true;

    override refr(): void {
        this.isFirst = true;
        super.refr();
        this.bindSubject(gd.player);
    }

    override update(id: number): void {
        super.update(id);
        if (id === Notif.levelRecordArrived) this.showRadio();
    }

    private recipes(title: string, kind: number) {
        return {
            title,
            page: BagPopCompound,
            hint: () => gd.angler.checkCompoundAngler(kind),
            data: () => {
                const jump = this.isFirst ? this.opd.args.slice(1, 4) : [];
                this.isFirst = false;
                return new UIData(kind, ...jump);
            },
        };
    }
}
