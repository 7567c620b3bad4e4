import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';
import { PopCommon } from '#ui/PopCommon';
import { TabCommon } from '#ui/TabCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { Bonus, bonusRows } from './Bonus';
import { askGifts } from './GiftPage';
import { LumoH5Buff } from './LumoH5Buff';
import { LumoH5Share } from './LumoH5Share';
import { LumoH5Sign } from './LumoH5Sign';

const PAGES = [
    { type: Bonus.shareGift, page: LumoH5Share, hint: () => gd.angler.h5ShareHint },
    { type: Bonus.signIn, page: LumoH5Sign, hint: () => gd.angler.h5SignHint },
    { type: Bonus.buff, page: LumoH5Buff, hint: () => gd.angler.h5BuffHint },
];

/** A tab for each of these that the channel gives. */
export class LumoWxFuli2 extends TabCommon {
    override parentType = UIType.LumoWxFuliPop2;
    protected override readonly tabs: Tabs = PAGES.flatMap(({ type, ...tab }) => {
        const [first] = bonusRows(type);
        return first ? { title: first.name, ...tab } : [];
    });

    override refr(): void {
        super.refr();
        askGifts();
    }
}

/** Sharing, signing in, and a gift for coming from the platform. */
export class LumoWxFuliPop2 extends PopCommon {
    protected override readonly tabs = [{ title: '平台福利', page: LumoWxFuli2 }];
}
