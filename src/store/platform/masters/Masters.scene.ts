/*
 * Names four gallery states; each sets the debug flag, which helps decide whether the tools open,
 * and then asks for one window.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';

const opened =
    (window: number, debug = true): SceneState =>
    place => {
        const before = js_gameVars.debug;
        // The flag is shared, so its former value must come back before other scenes run.
        place.onDispose(() => Object.assign(js_gameVars, { debug: before }));
        js_gameVars.debug = debug;
        uim.show(window);
    };

export default windowScene('Masters', {
    tools: opened(UIType.GmPop),
    composer: opened(UIType.GmNetPop),
    teleports: opened(UIType.GmNpcPop),
    'page of players': opened(UIType.GmPop, false),
});
