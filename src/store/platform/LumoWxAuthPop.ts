import { UIType } from '#core/registries/UIType';
import { PopCommon } from '#ui/PopCommon';
import { TabCommon } from '#ui/TabCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { Bonus, bonusRows } from './Bonus';
import { LumoWxBindPhone } from './LumoWxBindPhone';

/** The binding of a phone, where the channel has a gift for it. */
export class LumoWxAuth extends TabCommon {
    override parentType = UIType.LumoWxAuthPop;
    protected override readonly tabs: Tabs = bonusRows(Bonus.phone)
        .slice(0, 1)
        .map(({ name }) => ({ title: name, page: LumoWxBindPhone }));
}

/** Gifts for accounts that can be recognised. */
export class LumoWxAuthPop extends PopCommon {
    protected override readonly tabs = [{ title: '认证礼包', page: LumoWxAuth }];
}
