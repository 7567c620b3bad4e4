import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { ActivityPop } from './framework/ActivityPop';

/** For tests: the page that the window of activities shows. */
export const shownPage = <P>(): P => (uim.getUI(UIType.ActivityPop) as ActivityPop).basePop as P;

/** For tests that play: opens the page of an activity. */
export const pagesOf =
    (game: { play(ms: number): void }) =>
    <P>(activity: number): P => {
        uim.show(UIType.ActivityPop, new UIData(undefined, cm.activitys[activity]?.group, activity));
        game.play(500);
        return shownPage<P>();
    };
