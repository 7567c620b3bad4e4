import { gd } from '#core/gd';

/** The player belongs to no guild any more. */
export function forgetGuild(): void {
    gd.union.clearUnionInfo();
    gd.union.changeUnionName();
    gd.angler.union_active = 0;
    gd.angler.checkUnionAngler();
}
