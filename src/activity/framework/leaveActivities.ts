import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';

/** Windows that list activities: each group may be in any of them. */
const WINDOWS = [UIType.ActivityPop, UIType.KaiFuHuoDongActivityPop, UIType.FuLiDaTingUI];

/** Closes them: they would cover the place to which an activity leads. */
export function leaveActivities(): void {
    for (const uiType of WINDOWS) uim.hide(uiType);
}
