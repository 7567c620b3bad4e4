import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { LongZhuangCompound } from './LongZhuangCompound';
import { OUTFIT } from './LongZhuangData';
import { LongZhuangFenJie } from './LongZhuangFenJie';
import { LongZhuangHeCheng } from './LongZhuangHeCheng';

/** Gems of the outfits of war souls and of the zodiac: fused in, made better, taken out again. */
export class LongZhuangPop extends PopCommon {
    /** Stays from one showing to the next. */
    private kind: number = OUTFIT.war;
    private readonly data = () => new UIData(this.kind);
    protected override readonly tabs = [
        {
            title: '融合',
            page: LongZhuangHeCheng,
            data: this.data,
            hint: () => gd.longzhuangdata.checkRongheRed(this.kind),
        },
        {
            title: '升级',
            page: LongZhuangCompound,
            data: this.data,
            hint: () => gd.longzhuangdata.checkHechengHint(this.kind),
        },
        { title: '拆分', page: LongZhuangFenJie, data: this.data },
    ];

    override refr(): void {
        this.kind = Number(this.opd.args[1]) || this.kind;
        super.refr();
    }
}
