import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { TabCommon } from '#ui/TabCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { Bonus, bonusRows } from './Bonus';
import { askGifts } from './GiftPage';
import { LumoWxInvite } from './LumoWxInvite';
import { LumoWxRelatives } from './LumoWxRelatives';
import { LumoWxShare } from './LumoWxShare';

const PAGES = [
    { type: Bonus.share, page: LumoWxShare },
    ...Bonus.invited.map(type => ({ type, page: LumoWxInvite })),
    { type: Bonus.relatives, page: LumoWxRelatives },
];

/** A tab for each of these that the channel gives. */
export class LumoWxFuli extends TabCommon {
    override parentType = UIType.LumoWxFuliPop;
    protected override readonly tabs: Tabs = PAGES.flatMap(({ type, page }) => {
        const [first] = bonusRows(type);
        return first ? { title: first.name, page, data: () => new UIData(type) } : [];
    });

    override refr(): void {
        super.refr();
        askGifts();
    }
}

/** Sharing the game and inviting friends. */
export class LumoWxFuliPop extends PopCommon {
    protected override readonly tabs = [{ title: '呼朋唤友', page: LumoWxFuli }];
}
