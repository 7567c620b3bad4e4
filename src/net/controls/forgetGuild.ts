import { gd } from '#core/gd';
import { late } from '#core/late';

/** The player belongs to no guild any more. */
export function forgetGuild(): void {
    gd.union.clearUnionInfo();
    gd.union.changeUnionName();
    late.GameSceneManager.Instance.curInstance?.updateFriends();
    gd.angler.union_active = 0;
    gd.angler.checkUnionAngler();
}
